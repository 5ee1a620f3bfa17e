import { getValueFromSelectedList } from '@/core/values/selection';
import { enabledMeasures, measureLabel, type TargetData } from '@/features/targets/measures';
import { type ModelTargetEntry, totalPercentage } from '@/features/targets/modelTargets';
import { isPastMonth } from '@/features/targets/months';
import { t } from '@/i18n/i18n';
import { type Fault, passes } from '@/widgets/form/passes';
import { isAbsoluteTarget, type TargetInformation } from './targetInformation';

const selectModel = 'defineTargets.errors.pleaseSelectModel';

/** Tells whether the user has chosen for whom, when and how targets are set. If not, it shows the first error. */
export function validateSetTarget(information: TargetInformation): boolean {
  const { isModelViseTarget, targetDefinitionApproachValue: approach } = information;
  return passes([
    [isPastMonth(information.dateRange), 'defineTargets.errors.pastMonthNotAllowed', 'dateRange'],
    [
      !getValueFromSelectedList(information.memberValue, '_id'),
      'defineTargets.errors.pleaseSelectMember',
      'memberValue',
    ],
    [
      isModelViseTarget && !getValueFromSelectedList(approach, '_id'),
      'defineTargets.errors.pleaseSelectTargetDefinitionApproach',
      'targetDefinitionApproachValue',
    ],
    [isModelViseTarget && isAbsoluteTarget(approach) && lacksModels(information), selectModel, 'modelValue'],
  ]);
}

const lacksModels = ({ modelValue }: TargetInformation) => !getValueFromSelectedList(modelValue, '_id');

/** Tells whether the user has chosen a model. If not, it shows an error. */
export const validateModels = (information: TargetInformation) =>
  passes([[lacksModels(information), selectModel, 'modelValue']]);

/** Returns the validation errors of a target. The messages name the model if several models are checked together. */
function targetFaults(targetData: TargetData | undefined, model?: string): Fault[] {
  if (!targetData) {
    const noTarget = 'defineTargets.errors.targetDataNotValid';
    return [[true, model ? () => t('defineTargets.errors.pleaseSetTargetForModel', { model }) : noTarget]];
  }
  return enabledMeasures().map(measure => [
    !targetData[measure.dataKey],
    model === undefined
      ? `defineTargets.errors.${measure.emptyMessage}`
      : () =>
          t('defineTargets.errors.pleaseSetTargetForModelWithField', {
            fieldName: measureLabel(measure),
            model,
          }),
    measure.dataKey,
  ]);
}

export const validateTargetData = (targetData?: TargetData, model?: string) =>
  passes(targetFaults(targetData, model));

/** Tells whether each chosen model has its target. If not, it shows the first error. */
const validateTargetDataForModelWise = (
  information: TargetInformation,
  entries: ModelTargetEntry[],
): boolean =>
  passes([
    [lacksModels(information), selectModel, 'modelValue'],
    ...(information.modelValue?.selectedList ?? []).flatMap(({ _id, value }) =>
      targetFaults(entries.find(({ modelCode }) => modelCode === _id)?.targetData, value),
    ),
  ]);

export const validatePercentageDistribution = (entries?: ModelTargetEntry[]) =>
  passes([[totalPercentage(entries) !== 100, 'defineTargets.errors.totalPercentageMustBe100']]);

export type TargetsToSubmit = {
  targetInformation: TargetInformation;
  targetData: TargetData;
  modelWiseTargetData: ModelTargetEntry[];
};

export function validateSubmitTarget(targets: TargetsToSubmit): boolean {
  const { targetInformation, targetData, modelWiseTargetData } = targets;
  if (!targetInformation.isModelViseTarget) return validateTargetData(targetData);
  return isAbsoluteTarget(targetInformation.targetDefinitionApproachValue)
    ? validateTargetDataForModelWise(targetInformation, modelWiseTargetData)
    : validateTargetData(targetData) && validatePercentageDistribution(modelWiseTargetData);
}
