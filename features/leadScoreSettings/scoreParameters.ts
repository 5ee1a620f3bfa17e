import { type LeadScoreConfiguration, type LeadScoreParameter } from '@/services/zep/scoring';

/** What the screen holds of an outlet's scoring: the parameters that count, and those that could. */
export type ScoreParameters = {
  listed: LeadScoreParameter[];
  available: LeadScoreParameter[];
};

/** Whose configuration it is: the outlet's own, or the distributor's, which holds without one. */
export type ConfigurationLevel = 'dealership' | 'distributor';

/** What the master list tells of a parameter that the outlet doesn't use. */
const unused = ({ parameter_id, name, param_type, is_negative }: LeadScoreParameter): LeadScoreParameter => ({
  parameter_id,
  name,
  param_type,
  is_active: false,
  weightage: 0,
  is_custom: false,
  is_distributor_param: false,
  is_negative,
  custom_activity_field: null,
});

export function splitParameters(
  { parameters = [] }: Partial<LeadScoreConfiguration>,
  level: ConfigurationLevel,
  masters: LeadScoreParameter[],
): ScoreParameters {
  if (level === 'distributor') {
    return {
      listed: parameters.filter(one => one.is_active),
      available: parameters.filter(one => !one.is_active),
    };
  }
  const known = new Set(parameters.map(one => one.parameter_id));
  return { listed: parameters, available: masters.filter(one => !known.has(one.parameter_id)).map(unused) };
}

/** A text that is no number changes nothing; digits before anything else count. */
export function changeWeightage(
  listed: LeadScoreParameter[],
  id: string,
  text: string,
): LeadScoreParameter[] {
  const weightage = text === '' ? 0 : parseInt(text, 10);
  if (Number.isNaN(weightage)) return listed;
  return listed.map(one => (one.parameter_id === id ? { ...one, weightage } : one));
}

export function removeParameter({ listed, available }: ScoreParameters, id: string): ScoreParameters {
  const removed = listed.filter(one => one.parameter_id === id);
  return {
    listed: listed.filter(one => one.parameter_id !== id),
    available: [...available, ...removed.map(one => ({ ...one, is_active: false, weightage: 0 }))],
  };
}

/** Added ones come last, in the order in which they were chosen, and weigh nothing yet. */
export function addParameters({ listed, available }: ScoreParameters, ids: string[]): ScoreParameters {
  const added = ids.flatMap(id => available.filter(one => one.parameter_id === id));
  return {
    listed: [...listed, ...added.map(one => ({ ...one, is_active: true, weightage: 0 }))],
    available: available.filter(one => !ids.includes(one.parameter_id)),
  };
}

/** What all weightages come to together */
export const WHOLE = 100;

export const getTotalWeightage = (listed: LeadScoreParameter[]) =>
  listed.reduce((total, { weightage = 0 }) => total + weightage, 0);

/** Another order alone is no change. */
export function hasChanges(listed: LeadScoreParameter[], saved: LeadScoreParameter[]): boolean {
  const weightages = new Map(saved.map(one => [one.parameter_id, one.weightage]));
  return (
    listed.length !== saved.length ||
    listed.some(
      one => !weightages.has(one.parameter_id) || weightages.get(one.parameter_id) !== one.weightage,
    )
  );
}
