import { textOf } from '@/core/values/selection';
import { type FieldRules } from '@/features/prebookings/fieldRules';
import { type FollowupInformationType } from '@/features/prebookings/sections/nextContact/nextContactState';
import { type Fault, passes } from '@/widgets/form/passes';

/**
 * Returns the validation error for a missing delivery date. Two steps can contain this field, and each step requires
 * the date only if it shows the field.
 */
export const faultOfDeliveryDate = (isShownHere: boolean, date: string | null): Fault => [
  isShownHere && !date,
  'preBooking.finalize.errors.selectTentativeDate',
  'tentativeDeliveryDate',
];

/**
 * Tells whether the follow-up step may be left. For a stored pre-booking, only the delivery date is checked, because
 * nothing else can be changed in this step.
 */
export function validateFollowupInformation(
  followup: FollowupInformationType,
  isEdit: boolean,
  { isRequired }: FieldRules,
): boolean {
  const plan: Fault[] = [
    [
      isRequired('FOLLOWUP_STATUS') && !textOf(followup.statusValue),
      'createEnquiry.followUpInformation.errors.selectStatus',
      'statusValue',
    ],
    [
      isRequired('NEXT_FOLLOW_UP_MODE') && !textOf(followup.nextFollowUpModeValue),
      'createEnquiry.followUpInformation.errors.nextFollowUpMode',
      'nextFollowUpModeValue',
    ],
    [
      isRequired('NEXT_FOLLOW_UP_STAGE') && !textOf(followup.nextFollowUpStageValue),
      'createEnquiry.followUpInformation.errors.nextFollowUpStage',
      'nextFollowUpStageValue',
    ],
    [
      isRequired('NEXT_FOLLOWUP_DATE_AND_TIME') && !followup.nextFollowUpDateTime,
      'createEnquiry.followUpInformation.errors.nextFollowUpDate',
      'nextFollowUpDateTime',
    ],
    [
      isRequired('COMMENT') && !followup.comment.trim(),
      'createEnquiry.followUpInformation.errors.comment',
      'comment',
    ],
  ];
  return passes([
    faultOfDeliveryDate(isRequired('TENTATIVE_DELIVERY_DATE'), followup.tentativeDeliveryDate),
    ...(isEdit ? [] : plan),
  ]);
}
