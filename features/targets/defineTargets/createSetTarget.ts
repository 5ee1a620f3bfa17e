import { typeAndValue } from '@/core/screen/fieldReducer';
import { trackAnswers } from '@/core/screen/lateAnswers';
import { createScreenStore } from '@/core/screen/screenStore';
import { toast } from '@/core/screen/toast';
import { type ModelTargetEntry } from '@/features/targets/modelTargets';
import { askForMonth, type Month } from '@/features/targets/months';
import { generateSavedEnquiryConfiguration } from '@/features/targets/savedTargets';
import { createTargetData } from '@/features/targets/targetData';
import { getSavedTargetData } from './getSavedTargetData';
import { generateTargetInformationInitialData, targetInformationReducer } from './targetInformation';

type ModelWiseAction =
  | { type: 'REPLACE_DATA'; value: ModelTargetEntry[] }
  | { type: 'ADD_TARGET_DATA'; value: ModelTargetEntry }
  | { type: 'CLEAR_TARGET_DATA' };

/** One entry for each model. */
function modelWiseTargetDataReducer(entries: ModelTargetEntry[], action: ModelWiseAction) {
  switch (action.type) {
    case 'REPLACE_DATA':
      return action.value;
    case 'CLEAR_TARGET_DATA':
      return [];
    case 'ADD_TARGET_DATA': {
      const isKnown = entries.some(({ modelCode }) => modelCode === action.value.modelCode);
      if (!isKnown) return [...entries, action.value];
      return entries.map(entry => (entry.modelCode === action.value.modelCode ? action.value : entry));
    }
  }
}

/** The targets that are being set, and what their month has already. */
export function createSetTarget() {
  const targetInformation = createScreenStore(
    targetInformationReducer,
    generateTargetInformationInitialData(),
  );
  const targetData = createTargetData();
  const modelWiseTargetData = createScreenStore(modelWiseTargetDataReducer, []);
  const { read, change } = targetInformation;
  const track = trackAnswers();

  /** Whether the form knows what its month has. Only then can it go on. */
  let isMonthKnown = false;
  /** Whether what is chosen was chosen for the month: one that can't be read counts as free until it is set. */
  let isFormOfMonth = true;

  /** Answers whether the month is known now, and set in the way that the form has shown. */
  async function preFillDataForSetTargetBasedOntheSavedTarget(): Promise<boolean> {
    const isWanted = track('month');
    const result = await getSavedTargetData({ dateRange: read().dateRange });
    if (!isWanted()) return false;
    if (result.error) toast.error(result.message);
    const saved = result.error ? undefined : result.data;
    change({ type: 'IS_MONTH_LOADING', value: false });
    if (!saved && isFormOfMonth) return false;
    const held = read().savedEnquiryConfiguration;
    const found = generateSavedEnquiryConfiguration(saved ?? []);
    const isAsShown =
      isFormOfMonth &&
      held?.isModelWiseTarget === found?.isModelWiseTarget &&
      held?.isAbsoluteTarget === found?.isAbsoluteTarget;
    if (!isAsShown && found) change({ type: 'SAVED_ENQUIRY_CONFIGURATION', value: found });
    if (!isAsShown && !found) change({ type: 'REMOVE_SAVED_CONFIGURATION' });
    change({ type: 'SAVED_ENQUIRY', value: saved ?? [] });
    isFormOfMonth = true;
    isMonthKnown = saved !== undefined;
    return isMonthKnown && isAsShown;
  }

  function onMonthChange(month: Month) {
    isMonthKnown = false;
    isFormOfMonth = false;
    change({ type: 'DATE_RANGE', value: month });
    change({ type: 'IS_MONTH_LOADING', value: true });
    void preFillDataForSetTargetBasedOntheSavedTarget();
  }

  return {
    targetInformation,
    targetData,
    modelWiseTargetData,
    onTargetInformationChange: typeAndValue(change),
    selectMonth: () => askForMonth(read().dateRange, onMonthChange),
    preFillDataForSetTargetBasedOntheSavedTarget,

    /** Reads the month's targets first when that has failed before. What comes out then is to be seen before it is set. */
    async canSetMonth() {
      if (isMonthKnown) return true;
      change({ type: 'IS_MONTH_LOADING', value: true });
      return preFillDataForSetTargetBasedOntheSavedTarget();
    },

    /** Everything that is chosen and entered, for the month that is to be set next. */
    startAnew(month?: Month) {
      change({ type: 'CLEAR_SELECTED_DATA' });
      targetData.change({ type: 'CLEAR_DATA' });
      modelWiseTargetData.change({ type: 'CLEAR_TARGET_DATA' });
      onMonthChange(month ?? read().dateRange);
    },
  };
}
