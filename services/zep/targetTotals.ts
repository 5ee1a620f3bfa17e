import { type TargetMeasure, type TargetRecord } from './targets';

/** One measure's target for all whom an answer is about: it holds one record, or one for each person or model. */
export const totalTarget = (targets: TargetRecord | TargetRecord[] | undefined, measure: TargetMeasure) =>
  [targets ?? []].flat().reduce((total, target) => total + (Number(target[measure]) || 0), 0);
