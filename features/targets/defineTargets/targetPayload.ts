import { getValueFrmMultiSelectList, type SelectionValue } from '@/core/values/selection';
import { forEachMeasure, type TargetData } from '@/features/targets/measures';
import { generateTargetBasedOnPercentage } from '@/features/targets/modelTargets';
import { type Month, monthOf, yearMonth } from '@/features/targets/months';
import { type TargetQuery, type TargetSubmitPayload } from '@/services/zep/targets';
import { isAbsoluteTarget } from './targetInformation';
import { type TargetsToSubmit } from './targetRules';

type SavedTargetsWanted = {
  dateRange?: Month;
  memberValue?: SelectionValue | null;
  modelValue?: SelectionValue | null;
};

/** Returns the request for saved targets. An empty choice is left out, which means everyone or every model. */
export function generatePayloadForViewTarget({
  dateRange = monthOf(),
  memberValue,
  modelValue,
}: SavedTargetsWanted = {}): TargetQuery {
  const members = getValueFrmMultiSelectList(memberValue, '_id');
  const models = getValueFrmMultiSelectList(modelValue, '_id');
  return {
    year_month: yearMonth(dateRange),
    ...(members.length > 0 && { user_id: members }),
    ...(models.length > 0 && { model_code: models }),
  };
}

/** Returns a target as numbers. Measures that are switched off are sent, too. */
const asNumbers = (targetData: TargetData) =>
  forEachMeasure('wireField', ({ dataKey }) => Number(targetData[dataKey]) || 0);

/**
 * Returns the models whose targets are sent: the chosen ones, or all if they share the overall target by percentage.
 */
function modelsToSubmit({ targetInformation, targetData, modelWiseTargetData }: TargetsToSubmit) {
  if (!isAbsoluteTarget(targetInformation.targetDefinitionApproachValue)) {
    return generateTargetBasedOnPercentage(modelWiseTargetData, targetData);
  }
  const chosen = getValueFrmMultiSelectList(targetInformation.modelValue, '_id');
  return modelWiseTargetData.filter(({ modelCode }) => chosen.includes(modelCode));
}

export function generatePayloadForSubmitTarget(targets: TargetsToSubmit): TargetSubmitPayload {
  const { targetInformation, targetData } = targets;
  const { dateRange, memberValue, isModelViseTarget, targetDefinitionApproachValue } = targetInformation;
  const audience = {
    year_month: yearMonth(dateRange),
    user_id: getValueFrmMultiSelectList(memberValue, '_id'),
    designation_code: getValueFrmMultiSelectList(memberValue, 'designation').map(code => code ?? ''),
  };
  if (!isModelViseTarget) {
    return { ...audience, target_percentage: 0, is_absolute: true, target: asNumbers(targetData) };
  }
  const models = modelsToSubmit(targets);
  return {
    ...audience,
    model: models.map(({ modelValue }) => modelValue),
    data: models.map(entry => ({
      ...audience,
      target: asNumbers(entry.targetData),
      model_code: entry.modelCode,
      model: entry.modelValue,
      is_absolute: isAbsoluteTarget(targetDefinitionApproachValue),
      target_percentage: Number(entry.targetPercentage) || 0,
    })),
  };
}
