import { type OptionItem } from '@/core/values/selection';

/** A row of a drop-down's list: the option item's own fields, and what the list's owner knows and does. */
export type ChoiceRowProps = OptionItem & {
  // Written as a method: a list of richer items may handle its own kind.
  onSelect(item: OptionItem, id: string): void;
  /** The marked rows: each `_id` under itself. */
  selectedIds?: Record<string, string>;
};

export function isMarked({ _id, selectedIds }: ChoiceRowProps): boolean {
  return !!_id && selectedIds?.[_id] === _id;
}

/** For `memo`: a new set of marks concerns only the rows whose own mark changed. */
export function isSameRow(before: ChoiceRowProps, after: ChoiceRowProps): boolean {
  const names = new Set([...Object.keys(before), ...Object.keys(after)]);
  names.delete('selectedIds');
  return (
    isMarked(before) === isMarked(after) &&
    [...names].every(name => Object.is(Reflect.get(before, name), Reflect.get(after, name)))
  );
}
