import { formatDateTimeTimezone, getDeviceTimeZone, wallClockText } from '@/core/dates/dates';
import { idOf, textOf } from '@/core/values/selection';
import { type FieldRules } from '@/features/prebookings/fieldRules';
import { type FollowupInformationType } from '@/features/prebookings/sections/nextContact/nextContactState';
import { type WizardManner } from '@/features/prebookings/wizard/manners';
import { type PrebookingFields } from '@/services/zep/prebookingRecord';

/** The plan's part of a pre-booking. What is shown of the status isn't sent. */
export function generateFollowupInformationPayload(
  followup: FollowupInformationType,
  { isFieldPassForPayload: isSent }: FieldRules,
  clock: WizardManner['followupClock'],
): PrebookingFields {
  const {
    tentativeDeliveryDate,
    nextFollowUpModeValue,
    nextFollowUpStageValue,
    nextFollowUpDateTime,
    storedReminder,
  } = followup;
  const mode = isSent('NEXT_FOLLOW_UP_MODE', nextFollowUpModeValue) ? nextFollowUpModeValue : null;
  const stage = isSent('NEXT_FOLLOW_UP_STAGE', nextFollowUpStageValue) ? nextFollowUpStageValue : null;
  return {
    ...(tentativeDeliveryDate &&
      isSent('TENTATIVE_DELIVERY_DATE', tentativeDeliveryDate) && {
        tentative_delivery_date: formatDateTimeTimezone(tentativeDeliveryDate),
      }),
    next_followup_mode: textOf(mode),
    next_followup_mode_id: idOf(mode),
    next_followup_stage: textOf(stage),
    next_followup_stage_id: idOf(stage),
    ...(nextFollowUpDateTime &&
      isSent('NEXT_FOLLOWUP_DATE_AND_TIME', nextFollowUpDateTime) &&
      (storedReminder ?? {
        email_reminder_date: wallClockText(nextFollowUpDateTime, clock === 'BUSINESS'),
        userTimezone: getDeviceTimeZone(),
      })),
    ...(isSent('COMMENT', followup.comment) && { comments: followup.comment }),
  };
}
