import { type Members } from '@/core/values/readers';

/**
 * Fields that make sense only together, such as a vehicle and its price. Of the `levels`, each hangs on those before it, as
 * a colour does on its variant.
 */
type Whole = { levels?: readonly Members[]; others?: Members };

/** To which whole a field belongs, and at which of its levels */
type Place = { whole: string; level?: number };
export type PlaceOf = (name: string) => Place;

type Joined<Levels> = Levels extends readonly [infer First, ...infer Others]
  ? First & Joined<Others>
  : unknown;

/** The fields of all levels */
export const allLevels = <Levels extends readonly Members[]>(levels: Levels): Joined<Levels> =>
  Object.assign({}, ...levels);

/** Of what a record consists. A field that stands in no whole is one of its own. */
export function describeWholes(wholes: Whole[], placeOfLine: (name: string) => Place | undefined): PlaceOf {
  const places = new Map<string, Place>();
  wholes.forEach(({ levels = [], others }, at) => {
    const whole = `whole ${at}`;
    levels.forEach((members, level) => {
      for (const name in members) places.set(name, { whole, level });
    });
    for (const name in others) places.set(name, { whole });
  });
  return name => places.get(name) ?? placeOfLine(name) ?? { whole: name };
}
