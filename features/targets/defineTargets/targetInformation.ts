import { fieldReducer } from '@/core/screen/fieldReducer';
import { type Employee, type VehicleModel } from '@/core/store/localData';
import { idOf, type OptionItem, type SelectionValue, selectFromTheListV2 } from '@/core/values/selection';
import { type ModelTargetEntry } from '@/features/targets/modelTargets';
import { type Month, monthOf } from '@/features/targets/months';
import { type SavedEnquiryConfiguration } from '@/features/targets/savedTargets';
import { t } from '@/i18n/i18n';

const ABSOLUTE_TARGET_ID = '1';
const PERCETAGE_TARGET_ID = '2';

/** Returns the ways to set targets by model: each model has its own target, or a share of one overall target. */
export const getTargetDefinitionApproachList = (): OptionItem[] => [
  { _id: ABSOLUTE_TARGET_ID, value: t('defineTargets.targetDefinitionApproach.absolute') },
  { _id: PERCETAGE_TARGET_ID, value: t('defineTargets.targetDefinitionApproach.percentage') },
];

export const isAbsoluteTarget = (approach: SelectionValue | null) => idOf(approach) === ABSOLUTE_TARGET_ID;

/** The choices for the targets to set, and the step that the user has reached. */
export type TargetInformation = {
  dateRange: Month;
  /** A list is undefined while it is loading. */
  memberList: Employee[] | undefined;
  memberValue: SelectionValue<Employee> | null;
  modelList: VehicleModel[] | undefined;
  modelValue: SelectionValue<VehicleModel> | null;
  targetDefinitionApproachList: OptionItem[];
  targetDefinitionApproachValue: SelectionValue | null;
  isModelViseTarget: boolean;
  screenType:
    | 'INITIAL_SCREEN'
    | 'NON_MODAL_WISE_ABSOLUTE_TARGET'
    | 'MODAL_WISE_ABSOLUTE_TARGET'
    | 'MODAL_WISE_PERCENTAGE_TARGET';
  /** The model whose target is being entered */
  selectedModelDataForSetTargetAbsolute: ModelTargetEntry | undefined;
};

const nothingChosen = () =>
  ({
    dateRange: monthOf(),
    memberValue: null,
    modelValue: null,
    targetDefinitionApproachValue: null,
    isModelViseTarget: false,
    screenType: 'INITIAL_SCREEN',
  }) satisfies Partial<TargetInformation>;

/**
 * Tells whether the targets are for the models that the user has chosen. Otherwise there is one target for all models,
 * or each model has a share of it.
 */
export const hasChosenModels = ({
  isModelViseTarget,
  targetDefinitionApproachValue,
}: Pick<TargetInformation, 'isModelViseTarget' | 'targetDefinitionApproachValue'>) =>
  isModelViseTarget && isAbsoluteTarget(targetDefinitionApproachValue);

export const generateTargetInformationInitialData = (): TargetInformation => ({
  ...nothingChosen(),
  memberList: undefined,
  modelList: undefined,
  targetDefinitionApproachList: getTargetDefinitionApproachList(),
  selectedModelDataForSetTargetAbsolute: undefined,
});

export const targetInformationReducer = fieldReducer<TargetInformation>()({
  CLEAR_SELECTED_DATA(next) {
    Object.assign(next, nothingChosen());
  },
  /**
   * Adapts the form to how the month's saved targets were set. The form goes back to its first page, because the user
   * may have begun to set targets in another way.
   */
  SAVED_ENQUIRY_CONFIGURATION(next, configuration: SavedEnquiryConfiguration) {
    const approach = configuration.isAbsoluteTarget ? ABSOLUTE_TARGET_ID : PERCETAGE_TARGET_ID;
    next.isModelViseTarget = configuration.isModelWiseTarget;
    next.screenType = 'INITIAL_SCREEN';
    if (!configuration.isModelWiseTarget) return;
    next.targetDefinitionApproachValue = selectFromTheListV2(next.targetDefinitionApproachList, approach);
  },
  REMOVE_SAVED_CONFIGURATION(next) {
    const { dateRange: _month, memberValue: _members, ...others } = nothingChosen();
    Object.assign(next, others);
  },
});
