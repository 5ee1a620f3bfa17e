import { type DateValue } from '@/core/dates/dates';
import { fieldReducer } from '@/core/screen/fieldReducer';
import { type OptionItem, type SelectionValue } from '@/core/values/selection';
import { type ContactChoices, noContactChoices } from '@/features/followups/contactChoices';

/**
 * The content of the follow-up form: the result of a conversation about a pre-booking, and the plan for the next one. A
 * list is undefined while it is loading.
 */
export type PrebookingFollowupFormState = ContactChoices & {
  currentStatusList: OptionItem[] | undefined;
  currentStatusValue: SelectionValue | null;
  nextFollowUpDateAndTime: DateValue | null;
  remarks: string;
  expectedDeliveryDate: DateValue | null;
  confirmDelivery: boolean;
};

export const initialPrebookingFollowup: PrebookingFollowupFormState = {
  ...noContactChoices,
  currentStatusList: undefined,
  currentStatusValue: null,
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
