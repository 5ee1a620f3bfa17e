import { type Answer, createUnansweredRequests } from '@/core/http/unansweredRequests';
import { isRecord, memberOf } from '@/core/values/outsideValues';
import { asAmount } from '@/core/values/readers';
import { without } from '@/core/values/without';
import { dependsOnChoice } from './enquiryFields';

/** The values of a form. An empty field is null. A field that the form doesn't show is missing. */
export type Written<Fields> = { [Field in keyof Fields]?: Fields[Field] | null };

/** Returns a form's values with null for each empty field. */
export const withNulls = <Fields extends object>(fields: Fields): Written<Fields> =>
  Object.fromEntries(Object.entries(fields).map(([field, value]): unknown[] => [field, value ?? null]));

/** Returns a copy of a record in which all fields are null. */
export const emptied = (fields: object): Record<string, null> =>
  Object.fromEntries(Object.keys(fields).map(field => [field, null]));

/** The members of a tax, charge or discount that `isSame` compares. Services may add others, which are ignored. */
const rowMembers = ['id', 'taxes_value', 'charges_value', 'discount_value', 'actual_value', 'is_former'];

/**
 * Converts a value so that `isSame` can compare it. The text "7" equals the number 7, because services may send either.
 * Missing, empty, 0 and false all become null.
 */
function meaningOf(value: unknown): unknown {
  if (Array.isArray(value)) return value.length > 0 ? value.map(meaningOf) : null;
  if (isRecord(value)) return rowMembers.map(member => meaningOf(value[member]));
  return (asAmount(value) ?? value) || null;
}

const isEqual = (one: unknown, other: unknown) =>
  JSON.stringify(one ?? null) === JSON.stringify(other ?? null);
export const isSame = (one: unknown, other: unknown) => isEqual(meaningOf(one), meaningOf(other));

type Versions<Fields> = Record<'opened' | 'stored', object> & Record<'initial' | 'current', Written<Fields>>;

/**
 * Creates a function that merges the values of a form into the stored record. It compares four versions:
 * - `opened`: the record when the form was opened
 * - `stored`: the record as it is now, perhaps changed by somebody else
 * - `initial`: the values that the form showed at first
 * - `current`: the values that the form shows now
 *
 * The rules:
 * 1. A field counts as changed if the form now shows another value than at first.
 * 2. A changed field is saved. So are the form's values for all fields of its group that were empty in the record.
 * 3. All other fields stay as they were when the form was opened, or as somebody else has saved them since.
 * 4. If somebody else has saved a change to a group that was also changed in the form, nothing may be saved.
 * 5. If a choice is replaced, hidden fields that depend on it are emptied, because a new model has other variants.
 *
 * If the response to a save was lost, the save may have worked. The values that were sent then don't count as somebody
 * else's change.
 */
export function createRecordMerge(groupOf: (field: string) => string, isLabel = (_field: string) => false) {
  const unanswered = createUnansweredRequests<object>();

  return <Fields extends object>({ opened, stored, initial, current }: Versions<Fields>) => {
    const fields = [...new Set([opened, stored, current].flatMap(Object.keys))];

    const groupsWith = (isMeant: (field: string) => boolean) =>
      // Ignore labels, such as a model's name. They only describe a code, so a different wording isn't a change.
      new Set(fields.filter(field => !isLabel(field) && isMeant(field)).map(groupOf));

    function isChanged(field: string) {
      const [first, now] = [memberOf(initial, field), memberOf(current, field)];
      if (now === undefined) return false;
      return first === undefined ? !isSame(memberOf(opened, field), now) : !isEqual(first, now);
    }
    const changedGroups = groupsWith(isChanged);
    const replaced = fields.filter(field => isChanged(field) && !isSame(memberOf(opened, field), null));

    const differences = [opened, ...unanswered.read()].map(known =>
      groupsWith(field => !isSame(memberOf(known, field), memberOf(stored, field))),
    );
    const isSavedByOthers = (group: string) => differences.every(groups => groups.has(group));

    function merged(field: string) {
      const group = groupOf(field);
      const [before, present, now] = [opened, stored, current].map(version => memberOf(version, field));
      if (isSavedByOthers(group)) return present;
      const isLacking = isSame(before, null) && !isEqual(now, null);
      if (changedGroups.has(group) && (isChanged(field) || isLacking)) return now;
      if (isEqual(now, null) && replaced.some(other => dependsOnChoice(field, other))) return null;
      return isSame(before, present) ? present : before;
    }

    const written: Written<Fields> = Object.fromEntries(
      fields.flatMap((field): unknown[][] => {
        const value = merged(field) ?? (memberOf(stored, field) === undefined ? undefined : null);
        const isKnown = field in current || !isEqual(value, memberOf(stored, field));
        return isKnown && value !== undefined ? [[field, value]] : [];
      }),
    );
    const ownFields = without(written, field => isSavedByOthers(groupOf(field)));
    return {
      fields: written,
      isSavedByOthers,
      hasConflict: [...changedGroups].some(isSavedByOthers),
      send: <Result extends Answer>(request: () => Promise<Result>) =>
        unanswered.send({ ...opened, ...ownFields }, request),
    };
  };
}
