import { fieldReducer } from '@/core/screen/fieldReducer';
import { type OptionItem, type SelectionValue } from '@/core/values/selection';
import { type PrebookingFields } from '@/services/zep/prebookingRecord';

/**
 * The content of the follow-up step: the delivery date and the plan for the next follow-up. A list is undefined while
 * it is loading.
 */
export type FollowupInformationType = {
  /** "YYYY-MM-DD". The booking's payment step shows the same date. */
  tentativeDeliveryDate: string | null;
  statusList: OptionItem[] | undefined;
  statusValue: SelectionValue | null;
  nextFollowUpModeList: OptionItem[] | undefined;
  nextFollowUpModeValue: SelectionValue | null;
  nextFollowUpStageList: OptionItem[] | undefined;
  nextFollowUpStageValue: SelectionValue | null;
  nextFollowUpDateTime: Date | string | null;
  /**
   * The stored date and time zone of the next follow-up. They are sent back unchanged unless the user picks another
   * date.
   */
  storedReminder: Pick<PrebookingFields, 'email_reminder_date' | 'userTimezone'> | null;
  comment: string;
};

export const initialFollowupInformation: FollowupInformationType = {
  tentativeDeliveryDate: null,
  statusList: undefined,
  statusValue: null,
  nextFollowUpModeList: undefined,
  nextFollowUpModeValue: null,
  nextFollowUpStageList: undefined,
  nextFollowUpStageValue: null,
  nextFollowUpDateTime: null,
  storedReminder: null,
  comment: '',
};

export const followupInformationReducer = fieldReducer<FollowupInformationType, 'nextFollowUpDateTime'>()({
  NEXT_FOLLOWUP_DATE_AND_TIME(next, moment: Date | null) {
    next.nextFollowUpDateTime = moment;
    next.storedReminder = null;
  },
});
