import { fieldReducer, typeAndValue } from '@/core/screen/fieldReducer';
import { trackAnswers } from '@/core/screen/lateAnswers';
import { createScreenStore } from '@/core/screen/screenStore';
import { type Employee, type VehicleModel } from '@/core/store/localData';
import { type SelectionValue } from '@/core/values/selection';
import { askForMonth, type Month, monthOf } from '@/features/targets/months';
import {
  generateSavedEnquiryConfiguration,
  type SavedEnquiryConfiguration,
} from '@/features/targets/savedTargets';
import { type TargetRecord } from '@/services/zep/targets';
import { getSavedTargetData } from './getSavedTargetData';

type ViewTargetData = {
  dateRange: Month;
  memberValue: SelectionValue<Employee> | null;
  modelValue: SelectionValue<VehicleModel> | null;
  /** None while they are on their way for the first time, or when they can't be had. */
  savedTargetData?: TargetRecord[];
  failure?: string;
  savedEnquiryConfiguration?: SavedEnquiryConfiguration;
  isLoading: boolean;
};

const generateInitialViewTargetData = (): ViewTargetData => ({
  dateRange: monthOf(),
  memberValue: null,
  modelValue: null,
  isLoading: true,
});

const viewTargetDataReducer = fieldReducer<ViewTargetData>()({
  PRE_FILL_DATA(next, value: Partial<ViewTargetData>) {
    Object.assign(next, value);
  },
});

type Shown = Pick<ViewTargetData, 'dateRange' | 'memberValue' | 'modelValue'>;

/** The saved targets that are looked at. */
export function createViewTarget() {
  const viewTargetData = createScreenStore(viewTargetDataReducer, generateInitialViewTargetData());
  const { read, change } = viewTargetData;
  const track = trackAnswers();

  /** Whether it is known how the month is set, which decides what is shown of it. */
  let isMonthKnown = false;
  /** Choices count once they are searched for. */
  let isNarrowed = false;

  async function load() {
    const isWanted = track('targets');
    const { dateRange, memberValue, modelValue } = read();
    change({ type: 'IS_LOADING', value: true });
    const ofMonth = isNarrowed && isMonthKnown ? undefined : getSavedTargetData({ dateRange });
    const asked =
      isNarrowed || !ofMonth ? getSavedTargetData({ dateRange, memberValue, modelValue }) : ofMonth;
    const [month, found] = await Promise.all([ofMonth, asked]);
    if (!isWanted()) return;
    if (month?.saved) {
      isMonthKnown = true;
      const value = generateSavedEnquiryConfiguration(month.saved);
      change({ type: 'SAVED_ENQUIRY_CONFIGURATION', value });
    }
    const failure = month?.failure ?? found.failure;
    const savedTargetData = failure === undefined ? found.saved : undefined;
    change({ type: 'PRE_FILL_DATA', value: { savedTargetData, failure, isLoading: false } });
  }

  function onViewTargetDataMonthChange(dateRange: Month) {
    isMonthKnown = false;
    isNarrowed = false;
    change({ type: 'DATE_RANGE', value: dateRange });
    return load();
  }

  return {
    viewTargetData,
    onViewTargetDataChange: typeAndValue(change),
    selectViewMonth: () => askForMonth(read().dateRange, month => void onViewTargetDataMonthChange(month)),
    reloadViewTargetData: load,

    onClearViewTargetData() {
      change({ type: 'PRE_FILL_DATA', value: { memberValue: null, modelValue: null } });
      return onViewTargetDataMonthChange(monthOf());
    },

    onSearchViewTargetData() {
      isNarrowed = true;
      return load();
    },

    /** A month with what was chosen for it. */
    showTargets(shown: Shown) {
      isMonthKnown = false;
      isNarrowed = true;
      change({ type: 'PRE_FILL_DATA', value: shown });
      return load();
    },
  };
}
