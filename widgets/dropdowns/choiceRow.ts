import { type OptionItem } from '@/core/values/selection';

/** Props of a row in a drop-down's list: the fields of its item, the selected ids and the callback. */
export type ChoiceRowProps = OptionItem & {
  // `onSelect` is declared as a method, because TypeScript then also accepts callbacks for a subtype of `OptionItem`.
  onSelect(item: OptionItem, id: string): void;
  /** The ids of the selected rows, each mapped to itself. */
  selectedIds?: Record<string, string>;
};

export function isMarked({ _id, selectedIds }: ChoiceRowProps): boolean {
  return !!_id && selectedIds?.[_id] === _id;
}

/** For `memo`: when the selection changes, only the rows that were selected or deselected re-render. */
export function isSameRow(before: ChoiceRowProps, after: ChoiceRowProps): boolean {
  const names = new Set([...Object.keys(before), ...Object.keys(after)]);
  names.delete('selectedIds');
  return (
    isMarked(before) === isMarked(after) &&
    [...names].every(name => Object.is(Reflect.get(before, name), Reflect.get(after, name)))
  );
}
