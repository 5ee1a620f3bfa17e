import { exactSum } from '@/core/values/numbers';
import { type TargetRecord } from '@/services/zep/targets';
import { forEachMeasure, type TargetData } from './measures';
import { type ModelTargetEntry } from './modelTargets';

/** How a month's targets were set: by model or for all models together, as numbers or as percentages. */
export type SavedEnquiryConfiguration = {
  isModelWiseTarget: boolean;
  isAbsoluteTarget: boolean;
};

/**
 * Returns how a month's targets were set. The first record decides for the whole month. Without any record, returns
 * undefined.
 */
export function generateSavedEnquiryConfiguration([first]: TargetRecord[] = []):
  SavedEnquiryConfiguration | undefined {
  if (!first) return undefined;
  const isModelWiseTarget = Boolean(first.model_code);
  return { isModelWiseTarget, isAbsoluteTarget: !isModelWiseTarget || first.is_absolute === true };
}

export const convertSavedTargetDataToLocalDataStructure = (saved: TargetRecord = {}): TargetData =>
  forEachMeasure('dataKey', ({ wireField }) => String(saved[wireField] ?? 0));

export const convertSavedTargetDataToLocalDataStructureForPercentage = (
  saved: TargetRecord[] = [],
): ModelTargetEntry[] =>
  saved.map(record => ({
    modelCode: record.model_code ?? '',
    modelValue: record.model ?? '',
    targetData: convertSavedTargetDataToLocalDataStructure(record),
    targetPercentage: String(record.target_percentage ?? 0),
  }));

/** Adds up targets in whole numbers. Their fractions are dropped before adding. */
const sumTargetData = (targets: TargetData[]): TargetData =>
  forEachMeasure('dataKey', ({ dataKey }) =>
    String(targets.reduce((sum, target) => sum + Math.trunc(Number(target[dataKey])), 0)),
  );

export const sumNonModalWiseAbsoluteTargetData = (saved: TargetRecord[]): TargetData =>
  sumTargetData(saved.map(convertSavedTargetDataToLocalDataStructure));

/**
 * Combines all records of the same model into one. Its name and share are those of the model's first record, its values
 * are the sums of all these records, including fractions.
 */
export function sumModalWiseTargetData(saved: TargetRecord[]): TargetRecord[] {
  const byModel = new Map<string, TargetRecord[]>();
  for (const record of saved) {
    if (!record.model_code) continue;
    byModel.set(record.model_code, [...(byModel.get(record.model_code) ?? []), record]);
  }
  return [...byModel].map(([model_code, records]) => ({
    model_code,
    model: records[0]?.model,
    target_percentage: records[0]?.target_percentage ?? 0,
    ...forEachMeasure('wireField', ({ wireField }) => exactSum(...records.map(record => record[wireField]))),
  }));
}
