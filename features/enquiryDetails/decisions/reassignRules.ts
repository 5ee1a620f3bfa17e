import { formatDateTimeTimezone } from '@/core/dates/dates';
import { idOf } from '@/core/values/selection';
import { variantFault } from '@/features/followups/leadModels';
import { type EnquiryRecord } from '@/services/zep/enquiryRecord';
import { passes } from '@/widgets/form/passes';
import { type ReAssignEnquiryDataType } from './reassignState';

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
