import { type LeadScoreConfiguration, type LeadScoreParameter } from '@/services/zep/scoring';

/** The parameters of an outlet's lead score: those that count, and those that can be added. */
export type ScoreParameters = {
  listed: LeadScoreParameter[];
  available: LeadScoreParameter[];
};

/** Whose configuration is used: the outlet's own or, if it has none, the distributor's. */
export type ConfigurationLevel = 'dealership' | 'distributor';

/** Turns an entry of the back end's list of parameters into a parameter that the outlet can add. */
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

/**
 * Changes a parameter's weightage. Anything after the leading digits is ignored. A text that doesn't begin with a
 * number changes nothing, while an empty one counts as 0.
 */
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

/** Adds parameters at the end, in the order in which they were chosen. Their weightage is 0 at first. */
export function addParameters({ listed, available }: ScoreParameters, ids: string[]): ScoreParameters {
  const added = ids.flatMap(id => available.filter(one => one.parameter_id === id));
  return {
    listed: [...listed, ...added.map(one => ({ ...one, is_active: true, weightage: 0 }))],
    available: available.filter(one => !ids.includes(one.parameter_id)),
  };
}

/** What all weightages must add up to */
export const WHOLE = 100;

export const getTotalWeightage = (listed: LeadScoreParameter[]) =>
  listed.reduce((total, { weightage = 0 }) => total + weightage, 0);

/** Tells whether the parameters differ from the saved ones. Their order doesn't matter. */
export function hasChanges(listed: LeadScoreParameter[], saved: LeadScoreParameter[]): boolean {
  const weightages = new Map(saved.map(one => [one.parameter_id, one.weightage]));
  return (
    listed.length !== saved.length ||
    listed.some(
      one => !weightages.has(one.parameter_id) || weightages.get(one.parameter_id) !== one.weightage,
    )
  );
}
