import { type DateValue } from '@/core/dates/dates';
import { fieldReducer } from '@/core/screen/fieldReducer';
import { type OptionItem, type SelectionValue } from '@/core/values/selection';

/** What came of a contact about a pre-booking, and the plan for the next one. A list is undefined while it is on its way. */
export type PrebookingFollowupFormState = {
  currentStatusList: OptionItem[] | undefined;
  currentStatusValue: SelectionValue | null;
  currentFollowupModeList: OptionItem[] | undefined;
  currentFollowupModeValue: SelectionValue | null;
  currentFollowupStageList: OptionItem[] | undefined;
  currentFollowupStageValue: SelectionValue | null;
  nextFollowupModeList: OptionItem[] | undefined;
  nextFollowupModeValue: SelectionValue | null;
  nextFollowupStageList: OptionItem[] | undefined;
  nextFollowupStageValue: SelectionValue | null;
  nextFollowUpDateAndTime: DateValue | null;
  remarks: string;
  expectedDeliveryDate: DateValue | null;
  confirmDelivery: boolean;
};

export const initialPrebookingFollowup: PrebookingFollowupFormState = {
  currentStatusList: undefined,
  currentStatusValue: null,
  currentFollowupModeList: undefined,
  currentFollowupModeValue: null,
  currentFollowupStageList: undefined,
  currentFollowupStageValue: null,
  nextFollowupModeList: undefined,
  nextFollowupModeValue: null,
  nextFollowupStageList: undefined,
  nextFollowupStageValue: null,
  nextFollowUpDateAndTime: null,
  remarks: '',
  expectedDeliveryDate: null,
  confirmDelivery: false,
};

export const addPrebookingFollowupReducer = fieldReducer<
  PrebookingFollowupFormState,
  'nextFollowUpDateAndTime'
>()({
  NEXT_FOLLOWUP_DATE_AND_TIME(next, moment: DateValue | null) {
    next.nextFollowUpDateAndTime = moment;
  },
});
