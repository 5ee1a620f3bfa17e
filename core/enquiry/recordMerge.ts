import { type Answer, createUnansweredRequests } from '@/core/http/unansweredRequests';
import { isRecord, memberOf } from '@/core/values/outsideValues';
import { asAmount } from '@/core/values/readers';
import { without } from '@/core/values/without';

/** What a form says of a record: null for a field that is empty, and nothing of one that it doesn't show. */
export type Written<Fields> = { [Field in keyof Fields]?: Fields[Field] | null };

/** Fields that a form shows, with null for those without a value */
export const shown = <Fields extends object>(fields: Fields): Written<Fields> =>
  Object.fromEntries(Object.entries(fields).map(([field, value]): unknown[] => [field, value ?? null]));

/** The same fields, all of them empty */
export const emptied = (fields: object): Record<string, null> =>
  Object.fromEntries(Object.keys(fields).map(field => [field, null]));

/** The members of a price's row. Services may note others beside them. */
const rowMembers = ['id', 'taxes_value', 'charges_value', 'discount_value', 'actual_value', 'is_former'];

/** Services may write a number as a text. Missing, empty, 0 and "no" mean nothing. */
function meaningOf(value: unknown): unknown {
  if (Array.isArray(value)) return value.length > 0 ? value.map(meaningOf) : null;
  if (isRecord(value)) return rowMembers.map(member => meaningOf(value[member]));
  return (asAmount(value) ?? value) || null;
}

const isEqual = (one: unknown, other: unknown) =>
  JSON.stringify(one ?? null) === JSON.stringify(other ?? null);
export const isSame = (one: unknown, other: unknown) => isEqual(meaningOf(one), meaningOf(other));

type Versions<Fields> = {
  opened: object;
  stored: object;
  initial: Written<Fields>;
  current: Written<Fields>;
};

/**
 * Merges a form into the record from which it was opened. The form showed `initial` at first and shows `current` now; the
 * record was as `opened` then, and is as `stored` now.
 *
 * 1. A field is changed if the form shows something else than at first.
 * 2. Its group is saved with it: what the record lacks of the group is stored as the form shows it.
 * 3. Everything else stays as it was opened, or as somebody else has saved it since.
 * 4. If somebody else has saved a group that is changed here, too, nothing may be saved.
 * 5. A choice that the form doesn't show is emptied if one that it depends on is replaced: another model has other variants.
 *
 * An attempt to save whose answer was lost may have worked, so what it has sent is nobody else's.
 */
export function createRecordMerge(
  groupOf: (field: string) => string,
  isLabel = (_field: string) => false,
  dependsOn = (_field: string, _other: string) => false,
) {
  const unanswered = createUnansweredRequests<object>();

  return <Fields extends object>({ opened, stored, initial, current }: Versions<Fields>) => {
    const fields = [...new Set([opened, stored, current].flatMap(Object.keys))];

    const groupsWith = (isMeant: (field: string) => boolean) =>
      // A label, such as a model's name, only says what a code stands for: another wording changes nothing.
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
      if (isEqual(now, null) && replaced.some(other => dependsOn(field, other))) return null;
      return isSame(before, present) ? present : before;
    }

    const written: Written<Fields> = Object.fromEntries(
      fields.flatMap((field): unknown[][] => {
        const value = merged(field) ?? (memberOf(stored, field) === undefined ? undefined : null);
        const isKnown = field in current || !isEqual(value, memberOf(stored, field));
        return isKnown && value !== undefined ? [[field, value]] : [];
      }),
    );
    return {
      fields: written,
      isSavedByOthers,
      hasConflict: [...changedGroups].some(isSavedByOthers),
      send: <Result extends Answer>(request: () => Promise<Result>) =>
        unanswered.send(
          { ...opened, ...without(written, field => isSavedByOthers(groupOf(field))) },
          request,
        ),
    };
  };
}
