import { createScreenStore, mergeState } from '@/core/screen/screenStore';
import { toast } from '@/core/screen/toast';
import { isEntered, type TargetData } from '@/features/targets/measures';
import {
  generateInitialTargetDataForAllModels,
  type ModelTargetEntry,
} from '@/features/targets/modelTargets';
import { t } from '@/i18n/i18n';
import { FetchType } from '@/services/fetchType';
import { fetchModelList } from '@/services/masters/catalogue';
import { fetchMembersBasedOnRole } from '@/services/masters/people';
import { postTargets } from '@/services/zep/targets';
import { createFormLists } from '@/widgets/form/formLists';
import { loadOptions } from '@/widgets/form/options';
import { singleFlight, submission } from '@/widgets/form/submission';
import { type BottomSheetHandle } from '@/widgets/modals/BottomSheet';
import { createSetTarget } from './createSetTarget';
import { createViewTarget } from './createViewTarget';
import { hasChosenModels, isAbsoluteTarget } from './targetInformation';
import { generatePayloadForSubmitTarget } from './targetPayload';
import {
  validateModels,
  validatePercentageDistribution,
  validateSetTarget,
  validateSubmitTarget,
  validateTargetData,
} from './targetRules';
import { decrease, generateSteps, increase, type TargetSteps } from './targetSteps';

type DefineTargetsTab = 'SET_TARGET' | 'VIEW_TARGET';

type Flow = TargetSteps & {
  screenType: DefineTargetsTab;
  confirmTargetSettingModalApproach: boolean;
  modelWisePercentageDistributionModalVisible: boolean;
};

/** The actions of the two tabs, their sheets and their dialogs, each with the types of its arguments. */
type Actions = {
  SET_TARGET: [];
  CONFIRM_TARGET_SETTING_APPROACH: [];
  CANCEL_TARGET_SETTING_APPROACH: [];
  VIEW_TARGET_NON_MODAL_WISE_ABSOLUTE: [];
  SAVE_OVERALL_TARGET: [TargetData];
  SET_TARGET_MODAL_WISE_ABSOLUTE: [ModelTargetEntry];
  SAVE_TARGET_MODAL_WISE_ABSOLUTE: [ModelTargetEntry];
  SET_TARGET_MODAL_WISE_ABSOLUTE_FOR_ALL_MODELS: [];
  STEPPER_NEXT: [ModelTargetEntry];
  STEPPER_BACK: [];
  CHANGE_PERCENTAGE_ALLOCATION: [];
  CONFIRM_PERCENTAGE_DISTRIBUTION: [ModelTargetEntry[]];
  CANCEL_PERCENTAGE_DISTRIBUTION: [];
  CLEAR_TARGET: [];
  SUBMIT_TARGET: [];
  EDIT_TARGET: [];
};

/** Pause between two dialogs, because the first one must be gone before the next one opens. */
const BETWEEN_DIALOGS_MS = 500;

const sheet = (): { current: BottomSheetHandle | null } => ({ current: null });

export type TargetSetting = ReturnType<typeof createDefineTargets>;

/** Creates the state and the actions of the screen on which a month's targets are set and viewed. */
export function createDefineTargets() {
  const set = createSetTarget();
  const view = createViewTarget();
  const { targetInformation, targetData, typedTarget, typedModelTarget, modelWiseTargetData } = set;
  const flow = createScreenStore<Flow, Partial<Flow>>(mergeState, {
    screenType: 'SET_TARGET',
    confirmTargetSettingModalApproach: false,
    modelWisePercentageDistributionModalVisible: false,
    steps: [],
    currentStep: 0,
  });
  const setTargetNonModalWiseBottomSheetRef = sheet();
  const setTargetAbsoluteModelWiseBottomSheetRef = sheet();
  const setTargetAbsoluteModelWiseForAllModelsBottomSheetRef = sheet();

  /**
   * Shows the target that was saved last, instead of what was typed later without saving it. If nothing was saved yet,
   * the typed target stays. Cleared fields stay empty.
   */
  function showSaved(typed: typeof targetData, saved: TargetData) {
    if (isEntered(saved) && isEntered(typed.read())) typed.write(saved);
  }

  function showOverallTarget() {
    showSaved(typedTarget, targetData.read());
    setTargetNonModalWiseBottomSheetRef.current?.present();
  }

  const showStep = (value: ReturnType<typeof targetInformation.read>['screenType']) =>
    targetInformation.change({ type: 'SCREEN_TYPE', value });

  let distributionTimer: ReturnType<typeof setTimeout> | undefined;

  function startDistribution() {
    const { modelList } = targetInformation.read();
    const value = generateInitialTargetDataForAllModels(modelList, set.savedEnquiry.read().data);
    modelWiseTargetData.change({ type: 'REPLACE_DATA', value });
    clearTimeout(distributionTimer);
    distributionTimer = setTimeout(
      () => flow.change({ modelWisePercentageDistributionModalVisible: true }),
      BETWEEN_DIALOGS_MS,
    );
  }

  /**
   * Lets the user enter new targets. If the month's saved targets aren't loaded yet, it only loads them, because the
   * user must see them first.
   */
  const onSetTargetClick = singleFlight(async () => {
    if (!(await set.canSetMonth()) || !validateSetTarget(targetInformation.read())) return;
    if (set.savedEnquiry.read().data?.length) actions.CONFIRM_TARGET_SETTING_APPROACH();
    else flow.change({ confirmTargetSettingModalApproach: true });
  });

  const submitTargets = submission(async () => {
    const targets = {
      targetInformation: targetInformation.read(),
      targetData: targetData.read(),
      modelWiseTargetData: modelWiseTargetData.read(),
    };
    if (!validateSubmitTarget(targets)) return;
    const result = await postTargets(generatePayloadForSubmitTarget(targets));
    if (result.error) return toast.error(result.message ?? t('common.errors.somethingWrong'));
    const { dateRange, memberValue, modelValue } = targets.targetInformation;
    flow.change({ screenType: 'VIEW_TARGET' });
    // Show the new targets. Filter them by the chosen models only if they were set for these models, otherwise the
    // filter would hide them.
    void view.showTargets({
      dateRange,
      memberValue,
      modelValue: hasChosenModels(targets.targetInformation) ? modelValue : null,
    });
    set.startAnew();
    toast.success(t('defineTargets.errors.defineTargetSuccess'));
  });

  const actions: { [Name in keyof Actions]: (...values: Actions[Name]) => void } = {
    SET_TARGET: () => void onSetTargetClick(),

    CONFIRM_TARGET_SETTING_APPROACH() {
      flow.change({ confirmTargetSettingModalApproach: false });
      const { isModelViseTarget, targetDefinitionApproachValue } = targetInformation.read();
      if (!isModelViseTarget) return showOverallTarget();
      if (!isAbsoluteTarget(targetDefinitionApproachValue)) return startDistribution();
      // Remove the models of a split by percentage that the user has only looked at, because they have no targets yet.
      const value = modelWiseTargetData.read().filter(entry => entry.targetPercentage === undefined);
      modelWiseTargetData.change({ type: 'REPLACE_DATA', value });
      showStep('MODAL_WISE_ABSOLUTE_TARGET');
    },
    CANCEL_TARGET_SETTING_APPROACH: () => flow.change({ confirmTargetSettingModalApproach: false }),

    VIEW_TARGET_NON_MODAL_WISE_ABSOLUTE: showOverallTarget,
    SAVE_OVERALL_TARGET(value) {
      if (!validateTargetData(value)) return;
      targetData.write(value);
      setTargetNonModalWiseBottomSheetRef.current?.dismiss();
      const { isModelViseTarget } = targetInformation.read();
      showStep(isModelViseTarget ? 'MODAL_WISE_PERCENTAGE_TARGET' : 'NON_MODAL_WISE_ABSOLUTE_TARGET');
    },

    SET_TARGET_MODAL_WISE_ABSOLUTE(value) {
      const isSame = targetInformation.read().selectedModelDataForSetTargetAbsolute === value;
      targetInformation.change({ type: 'SELECTED_MODEL_DATA_FOR_SET_TARGET_ABSOLUTE', value });
      if (isSame) showSaved(typedModelTarget, value.targetData);
      else typedModelTarget.write(value.targetData);
      setTargetAbsoluteModelWiseBottomSheetRef.current?.present();
    },
    SAVE_TARGET_MODAL_WISE_ABSOLUTE(value) {
      if (!validateTargetData(value.targetData)) return;
      setTargetAbsoluteModelWiseBottomSheetRef.current?.dismiss();
      modelWiseTargetData.change({ type: 'ADD_TARGET_DATA', value });
    },

    SET_TARGET_MODAL_WISE_ABSOLUTE_FOR_ALL_MODELS() {
      if (!validateModels(targetInformation.read())) return;
      flow.change(generateSteps(targetInformation.read().modelValue));
      setTargetAbsoluteModelWiseForAllModelsBottomSheetRef.current?.present();
    },
    STEPPER_NEXT(value) {
      const isDone = flow.read().currentStep < 0;
      if (isDone || !validateTargetData(value.targetData)) return;
      modelWiseTargetData.change({ type: 'ADD_TARGET_DATA', value });
      flow.change(increase(flow.read()));
      if (flow.read().currentStep < 0)
        setTargetAbsoluteModelWiseForAllModelsBottomSheetRef.current?.dismiss();
    },
    STEPPER_BACK: () => flow.change(decrease(flow.read())),

    CHANGE_PERCENTAGE_ALLOCATION: () => flow.change({ modelWisePercentageDistributionModalVisible: true }),
    CONFIRM_PERCENTAGE_DISTRIBUTION(value) {
      if (!validatePercentageDistribution(value)) return;
      flow.change({ modelWisePercentageDistributionModalVisible: false });
      modelWiseTargetData.change({ type: 'REPLACE_DATA', value });
      showOverallTarget();
    },
    CANCEL_PERCENTAGE_DISTRIBUTION: () => flow.change({ modelWisePercentageDistributionModalVisible: false }),

    CLEAR_TARGET: () => set.startAnew(),
    SUBMIT_TARGET: () => void submitTargets(),

    /**
     * Opens the form for the month, the people and the models of the displayed targets. The user has to enter the
     * values again.
     */
    EDIT_TARGET() {
      const { dateRange, memberValue, modelValue } = view.viewTargetData.read();
      set.startAnew(dateRange);
      targetInformation.change({ type: 'MEMBER_VALUE', value: memberValue });
      targetInformation.change({ type: 'MODEL_VALUE', value: modelValue });
      flow.change({ screenType: 'SET_TARGET' });
    },
  };

  return {
    ...set,
    ...view,
    flow,
    submitTargets,
    setTargetNonModalWiseBottomSheetRef,
    setTargetAbsoluteModelWiseBottomSheetRef,
    setTargetAbsoluteModelWiseForAllModelsBottomSheetRef,

    onClickActions<Name extends keyof Actions>(name: Name, ...values: Actions[Name]) {
      actions[name](...values);
    },

    /** Switches to the other tab, and resets it. */
    onScreenTypeChange(screenType: DefineTargetsTab) {
      if (screenType === flow.read().screenType) return;
      if (screenType === 'VIEW_TARGET') void view.onClearViewTargetData();
      else set.startAnew();
      flow.change({ screenType });
    },

    lists: createFormLists([
      reportError =>
        loadOptions(reportError, fetchModelList()(FetchType.OFFLINE), value =>
          targetInformation.change({ type: 'MODEL_LIST', value }),
        ),
      reportError =>
        loadOptions(
          reportError,
          fetchMembersBasedOnRole({ concatenateDealerCode: true, sortBy: 'TL' })(FetchType.OFFLINE),
          value => targetInformation.change({ type: 'MEMBER_LIST', value }),
        ),
    ]),

    /** Cancels the dialog that is about to open, otherwise it would cover the next screen. */
    onLeave: () => clearTimeout(distributionTimer),
  };
}
