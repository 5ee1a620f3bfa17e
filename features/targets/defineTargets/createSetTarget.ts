import { typeAndValue } from '@/core/screen/fieldReducer';
import { createScreenStore } from '@/core/screen/screenStore';
import { type ModelTargetEntry } from '@/features/targets/modelTargets';
import { askForMonth, type Month } from '@/features/targets/months';
import { generateSavedEnquiryConfiguration } from '@/features/targets/savedTargets';
import { createTargetData } from '@/features/targets/targetData';
import { type TargetRecord } from '@/services/zep/targets';
import { createResource } from '@/widgets/resource/resource';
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
  /** What is typed for all models together. It counts once it is saved, and survives a tap beside its sheet. */
  const typedTarget = createTargetData();
  targetData.subscribe(saved => typedTarget.write(saved));
  const modelWiseTargetData = createScreenStore(modelWiseTargetDataReducer, []);
  const { read, change } = targetInformation;

  /** What the month has so far. It decides how the rest is set, so the form asks for that only once it is there. */
  const savedEnquiry = createResource(() => getSavedTargetData({ dateRange: read().dateRange }), {
    take: followMonth,
  });

  /** Whoever comes back to the month finds the form as it was, unless somebody has set the month otherwise. */
  function followMonth(saved: TargetRecord[]): void {
    const { data: savedBefore } = savedEnquiry.read();
    const value = generateSavedEnquiryConfiguration(saved);
    const held = generateSavedEnquiryConfiguration(savedBefore);
    if (savedBefore && JSON.stringify(held) === JSON.stringify(value)) return;
    change(value ? { type: 'SAVED_ENQUIRY_CONFIGURATION', value } : { type: 'REMOVE_SAVED_CONFIGURATION' });
  }

  function onMonthChange(month: Month) {
    change({ type: 'DATE_RANGE', value: month });
    savedEnquiry.clear();
    void savedEnquiry.load();
  }

  return {
    targetInformation,
    targetData,
    typedTarget,
    modelWiseTargetData,
    savedEnquiry,
    onTargetInformationChange: typeAndValue(change),
    selectMonth: () => askForMonth(read().dateRange, onMonthChange),

    /** What comes out only now is to be seen before the month is set. */
    async canSetMonth(): Promise<boolean> {
      const isSeen = savedEnquiry.read().data !== undefined;
      if (!isSeen) await savedEnquiry.requireData();
      return isSeen;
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
