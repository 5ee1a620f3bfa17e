import { createScreenStore, mergeState } from '@/core/screen/screenStore';
import { toast } from '@/core/screen/toast';
import { type TargetData } from '@/features/targets/measures';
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

/** What the buttons of the two tabs, their sheets and dialogs ask for, with what they hand over. */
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

/** The first dialog has to be gone before the next one comes. */
const BETWEEN_DIALOGS_MS = 500;

const sheet = (): { current: BottomSheetHandle | null } => ({ current: null });

export type TargetSetting = ReturnType<typeof createDefineTargets>;

/** Setting a month's targets and looking at them: what the screen holds and does. */
export function createDefineTargets() {
  const set = createSetTarget();
  const view = createViewTarget();
  const { targetInformation, targetData, modelWiseTargetData } = set;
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

  /** Only once it is known whether the month is set already, and how. */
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
    // Models that were chosen for another way to set the month would narrow what is shown to nothing.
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
      if (!isModelViseTarget) setTargetNonModalWiseBottomSheetRef.current?.present();
      else if (isAbsoluteTarget(targetDefinitionApproachValue)) showStep('MODAL_WISE_ABSOLUTE_TARGET');
      else startDistribution();
    },
    CANCEL_TARGET_SETTING_APPROACH: () => flow.change({ confirmTargetSettingModalApproach: false }),

    VIEW_TARGET_NON_MODAL_WISE_ABSOLUTE: () => setTargetNonModalWiseBottomSheetRef.current?.present(),
    SAVE_OVERALL_TARGET(value) {
      if (!validateTargetData(value)) return;
      targetData.write(value);
      setTargetNonModalWiseBottomSheetRef.current?.dismiss();
      const { isModelViseTarget } = targetInformation.read();
      showStep(isModelViseTarget ? 'MODAL_WISE_PERCENTAGE_TARGET' : 'NON_MODAL_WISE_ABSOLUTE_TARGET');
    },

    SET_TARGET_MODAL_WISE_ABSOLUTE(value) {
      targetInformation.change({ type: 'SELECTED_MODEL_DATA_FOR_SET_TARGET_ABSOLUTE', value });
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
      setTargetNonModalWiseBottomSheetRef.current?.present();
    },
    CANCEL_PERCENTAGE_DISTRIBUTION: () => flow.change({ modelWisePercentageDistributionModalVisible: false }),

    CLEAR_TARGET: () => set.startAnew(),
    SUBMIT_TARGET: () => void submitTargets(),

    /** Takes over for whom, when and for which models, never the values. */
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

    /** The tab that is opened starts anew. */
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

    /** A dialog that is still to come would stand over another screen. */
    onLeave: () => clearTimeout(distributionTimer),
  };
}
