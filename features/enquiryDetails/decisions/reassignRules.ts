import { formatDateTimeTimezone } from '@/core/dates/dates';
import { mandatoryConfigurationFromGrowthBook } from '@/core/settings/remoteSettings';
import { idOf } from '@/core/values/selection';
import { type EnquiryRecord } from '@/services/zep/enquiryRecord';
import { type Fault, passes } from '@/widgets/form/passes';
import { type ReAssignEnquiryDataType } from './reassignState';

/** Some markets close no follow-up of an enquiry whose variant isn't known. */
export const variantFault = ({ variant, variant_code }: EnquiryRecord): Fault => [
  mandatoryConfigurationFromGrowthBook('ADD_FOLLOWUP_VARIANT') && !(variant && variant_code),
  'addFollowUps.errors.variantMissingError',
];

export function validateReassignRequestToLost(
  data: ReAssignEnquiryDataType,
  enquiry: EnquiryRecord,
): boolean {
  const { likelyPurchaseDate, nextFollowUpDateAndTime } = data;
  const isFollowupTooLate =
    !!likelyPurchaseDate &&
    !!nextFollowUpDateAndTime &&
    likelyPurchaseDate < formatDateTimeTimezone(nextFollowUpDateAndTime);
  return passes([
    variantFault(enquiry),
    [isFollowupTooLate, 'addFollowUps.errors.followupDateGreaterThanPurchaseDate', 'nextFollowUpDateAndTime'],
    [!idOf(data.memberValue), 'enquiryDetailsthreeDotButton.errors.selectAssignTo', 'memberValue'],
    [!likelyPurchaseDate, 'addFollowUps.errors.enterLikelyPurDate', 'likelyPurchaseDate'],
    [
      !idOf(data.currentStatusValue),
      'createEnquiry.followUpInformation.errors.selectStatus',
      'currentStatusValue',
    ],
    [
      !idOf(data.currentFollowupModeValue),
      'addFollowUps.errors.selectCurrentMode',
      'currentFollowupModeValue',
    ],
    [
      !idOf(data.currentFollowupStageValue),
      'addFollowUps.errors.selectCurrentStage',
      'currentFollowupStageValue',
    ],
    [
      !idOf(data.nextFollowupModeValue),
      'createEnquiry.followUpInformation.errors.nextFollowUpMode',
      'nextFollowupModeValue',
    ],
    [
      !idOf(data.nextFollowupStageValue),
      'createEnquiry.followUpInformation.errors.nextFollowUpStage',
      'nextFollowupStageValue',
    ],
    [
      !nextFollowUpDateAndTime,
      'createEnquiry.followUpInformation.errors.nextFollowUpDate',
      'nextFollowUpDateAndTime',
    ],
  ]);
}
