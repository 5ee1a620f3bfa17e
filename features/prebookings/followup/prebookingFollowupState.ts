import { type DateValue } from '@/core/dates/dates';
import { fieldReducer } from '@/core/screen/fieldReducer';
import { type OptionItem, type SelectionValue } from '@/core/values/selection';

/** What came of a contact about a pre-booking, and the plan for the next one. A list is undefined while it is on its way. */
export type PrebookingFollowupFormState = {
  currentStatusList?: OptionItem[];
  currentStatusValue: SelectionValue | null;
  currentFollowupModeList?: OptionItem[];
  currentFollowupModeValue: SelectionValue | null;
  currentFollowupStageList?: OptionItem[];
  currentFollowupStageValue: SelectionValue | null;
  nextFollowupModeList?: OptionItem[];
  nextFollowupModeValue: SelectionValue | null;
  nextFollowupStageList?: OptionItem[];
  nextFollowupStageValue: SelectionValue | null;
  nextFollowUpDateAndTime: DateValue | null;
  remarks: string;
  expectedDeliveryDate: DateValue | null;
  confirmDelivery: boolean;
};

export const initialPrebookingFollowup: PrebookingFollowupFormState = {
  currentStatusValue: null,
  currentFollowupModeValue: null,
  currentFollowupStageValue: null,
  nextFollowupModeValue: null,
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
