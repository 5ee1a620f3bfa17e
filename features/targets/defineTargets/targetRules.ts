import { getValueFromSelectedList } from '@/core/values/selection';
import { enabledMeasures, measureLabel, type TargetData } from '@/features/targets/measures';
import { type ModelTargetEntry, totalPercentage } from '@/features/targets/modelTargets';
import { isPastMonth } from '@/features/targets/months';
import { t } from '@/i18n/i18n';
import { type Fault, passes } from '@/widgets/form/passes';
import { isAbsoluteTarget, type TargetInformation } from './targetInformation';

const selectModel = 'defineTargets.errors.pleaseSelectModel';

/** Whether it is settled for whom, when and how targets are set. */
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

/** Whether there is a model to enter targets for. */
export const validateModels = (information: TargetInformation) =>
  passes([[lacksModels(information), selectModel, 'modelValue']]);

/** The measures that aren't filled in. The words name the model where several are asked for at a time. */
const emptyMeasures = (targetData: TargetData, model?: string): Fault[] =>
  enabledMeasures().map(measure => [
    targetData[measure.dataKey] === '',
    model === undefined
      ? `defineTargets.errors.${measure.emptyMessage}`
      : () =>
          t('defineTargets.errors.pleaseSetTargetForModelWithField', {
            fieldName: measureLabel(measure),
            model,
          }),
    measure.dataKey,
  ]);

export const validateTargetData = (targetData: TargetData) => passes(emptyMeasures(targetData));

/** Whether each chosen model has its target. */
const validateTargetDataForModelWise = (
  information: TargetInformation,
  entries: ModelTargetEntry[],
): boolean =>
  passes([
    [lacksModels(information), selectModel, 'modelValue'],
    ...(information.modelValue?.selectedList ?? []).flatMap(({ _id, value: model }): Fault[] => {
      const entry = entries.find(one => one.modelCode === _id);
      if (entry) return emptyMeasures(entry.targetData, model);
      return [[true, () => t('defineTargets.errors.pleaseSetTargetForModel', { model })]];
    }),
  ]);

export const validatePercentageDistribution = (entries: ModelTargetEntry[]) =>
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
