import { getDeviceTimeZone, wallClockText } from '@/core/dates/dates';
import { idOf, textOf } from '@/core/values/selection';
import { type PrebookingFollowupPayload } from '@/services/zep/followupPayloads';
import { isClosing } from './prebookingFollowupRules';
import { type PrebookingFollowupFormState } from './prebookingFollowupState';

const planned = (data: PrebookingFollowupFormState): Partial<PrebookingFollowupPayload> => ({
  email_reminder_date: wallClockText(data.nextFollowUpDateAndTime ?? undefined),
  userTimezone: getDeviceTimeZone(),
  next_followup_mode: textOf(data.nextFollowupModeValue),
  next_followup_mode_id: idOf(data.nextFollowupModeValue),
  next_followup_stage: textOf(data.nextFollowupStageValue),
  next_followup_stage_id: idOf(data.nextFollowupStageValue),
});

export const generatePayloadForAddFollowup = (
  data: PrebookingFollowupFormState,
  id: string,
  status: string,
): PrebookingFollowupPayload => ({
  id,
  status,
  current_followup_mode: textOf(data.currentFollowupModeValue),
  current_followup_mode_id: idOf(data.currentFollowupModeValue),
  current_followup_stage: textOf(data.currentFollowupStageValue),
  current_followup_stage_id: idOf(data.currentFollowupStageValue),
  comments: data.remarks,
  auto: 0,
  email_reminder: isClosing(data) ? 0 : 1,
  ...(!isClosing(data) && planned(data)),
});
