import { exactProduct, exactSum } from '@/core/values/numbers';
import { type OptionItem } from '@/core/values/selection';
import { type TargetRecord } from '@/services/zep/targets';
import { forEachMeasure, generateTargetDataInitialData, type TargetData } from './measures';

/** The target of one model. */
export type ModelTargetEntry = {
  modelCode: string;
  modelValue: string;
  targetData: TargetData;
  /** The model's share of the overall target, where targets are split by percentage */
  targetPercentage?: string;
};

export const generateInitialTargetDataForCurrentModel = (
  modelCode: string,
  modelValue: string,
): ModelTargetEntry => ({ modelCode, modelValue, targetData: generateTargetDataInitialData() });

/**
 * Returns the share of the model at position `at`, if all models get equal shares. The shares are whole numbers that
 * add up to 100: if 100 can't be divided evenly, the first models get one more.
 */
const equalShare = (models: number, at: number) => Math.floor(100 / models) + (at < 100 % models ? 1 : 0);

/** Returns every model with its share: the saved one if the month has targets, otherwise equal shares. */
export function generateInitialTargetDataForAllModels(
  models: OptionItem[] = [],
  saved: TargetRecord[] = [],
): ModelTargetEntry[] {
  const savedShares = new Map(saved.map(record => [record.model_code, record.target_percentage]));
  return models.map(({ _id, value }, at) => ({
    ...generateInitialTargetDataForCurrentModel(_id, value),
    targetPercentage: String(saved.length > 0 ? (savedShares.get(_id) ?? 0) : equalShare(models.length, at)),
  }));
}

/** Splits an overall target over the models. The results are rounded to whole numbers. */
export const generateTargetBasedOnPercentage = (
  entries: ModelTargetEntry[],
  overall: TargetData,
): ModelTargetEntry[] =>
  entries.map(entry => ({
    ...entry,
    targetData: forEachMeasure('dataKey', ({ dataKey }) =>
      String(Math.round(exactProduct(overall[dataKey], entry.targetPercentage, 0.01))),
    ),
  }));

export const totalPercentage = (entries: ModelTargetEntry[] = []) =>
  exactSum(...entries.map(entry => entry.targetPercentage));

export const calculateTotalTargetForEachDataModelWise = (entries: ModelTargetEntry[]): TargetData =>
  forEachMeasure('dataKey', ({ dataKey }) =>
    String(exactSum(...entries.map(entry => entry.targetData[dataKey]))),
  );
