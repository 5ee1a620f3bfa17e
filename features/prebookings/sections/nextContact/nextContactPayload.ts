import { formatDateTimeTimezone, getDeviceTimeZone, wallClockText } from '@/core/dates/dates';
import { idOf, textOf } from '@/core/values/selection';
import { type FieldRules } from '@/features/prebookings/fieldRules';
import { type FollowupInformationType } from '@/features/prebookings/sections/nextContact/nextContactState';
import { type WizardManner } from '@/features/prebookings/wizard/manners';
import { type WrittenPrebooking } from '@/services/zep/prebookingRecord';

/** Returns the follow-up step's fields for the request. The status is only shown, so it isn't sent. */
export function generateFollowupInformationPayload(
  followup: FollowupInformationType,
  { isShown, valueOf }: FieldRules,
  clock: WizardManner['followupClock'],
): WrittenPrebooking {
  const {
    tentativeDeliveryDate,
    nextFollowUpModeValue,
    nextFollowUpStageValue,
    nextFollowUpDateTime,
    storedReminder,
  } = followup;
  const reminder = nextFollowUpDateTime
    ? (storedReminder ?? {
        email_reminder_date: wallClockText(nextFollowUpDateTime, clock === 'BUSINESS'),
        userTimezone: getDeviceTimeZone(),
      })
    : { email_reminder_date: null, userTimezone: null };
  return {
    tentative_delivery_date: valueOf(
      'TENTATIVE_DELIVERY_DATE',
      tentativeDeliveryDate && formatDateTimeTimezone(tentativeDeliveryDate),
    ),
    next_followup_mode_id: valueOf('NEXT_FOLLOW_UP_MODE', idOf(nextFollowUpModeValue)),
    next_followup_mode: valueOf('NEXT_FOLLOW_UP_MODE', textOf(nextFollowUpModeValue)),
    next_followup_stage_id: valueOf('NEXT_FOLLOW_UP_STAGE', idOf(nextFollowUpStageValue)),
    next_followup_stage: valueOf('NEXT_FOLLOW_UP_STAGE', textOf(nextFollowUpStageValue)),
    ...(isShown('NEXT_FOLLOWUP_DATE_AND_TIME') && reminder),
    comments: valueOf('COMMENT', followup.comment),
  };
}
