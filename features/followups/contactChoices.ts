import { type OptionItem, type SelectionValue } from '@/core/values/selection';

/**
 * How the customer is contacted (mode) and what the conversation is about (stage), for the current and the next
 * follow-up. A list is undefined while it is loading.
 */
export type ContactChoices = {
  currentFollowupModeList: OptionItem[] | undefined;
  currentFollowupModeValue: SelectionValue | null;
  currentFollowupStageList: OptionItem[] | undefined;
  currentFollowupStageValue: SelectionValue | null;
  nextFollowupModeList: OptionItem[] | undefined;
  nextFollowupModeValue: SelectionValue | null;
  nextFollowupStageList: OptionItem[] | undefined;
  nextFollowupStageValue: SelectionValue | null;
};

export const noContactChoices: ContactChoices = {
  currentFollowupModeList: undefined,
  currentFollowupModeValue: null,
  currentFollowupStageList: undefined,
  currentFollowupStageValue: null,
  nextFollowupModeList: undefined,
  nextFollowupModeValue: null,
  nextFollowupStageList: undefined,
  nextFollowupStageValue: null,
};
