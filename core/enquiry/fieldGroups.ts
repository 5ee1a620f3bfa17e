import { type Members } from '@/core/values/readers';

/**
 * Fields that make sense only together, such as a vehicle and its price. Of the `levels`, each hangs on those before it, as
 * a colour does on its variant.
 */
type FieldGroup = { levels?: readonly Members[]; others?: Members };

/** To which group a field belongs, and at which of its levels */
type Place = { group: string; level?: number };
export type PlaceOf = (name: string) => Place;

type Joined<Levels> = Levels extends readonly [infer First, ...infer Others]
  ? First & Joined<Others>
  : unknown;

/** The fields of all levels */
export const allLevels = <Levels extends readonly Members[]>(levels: Levels): Joined<Levels> =>
  Object.assign({}, ...levels);

/** Of what a record consists. A field that stands in no group is one of its own. */
export function describeFieldGroups(
  groups: FieldGroup[],
  placeOfLine: (name: string) => Place | undefined,
): PlaceOf {
  const places = new Map<string, Place>();
  groups.forEach(({ levels = [], others }, at) => {
    const group = `group ${at}`;
    levels.forEach((members, level) => {
      for (const name in members) places.set(name, { group, level });
    });
    for (const name in others) places.set(name, { group });
  });
  return name => places.get(name) ?? placeOfLine(name) ?? { group: name };
}
