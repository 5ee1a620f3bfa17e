import { useContext } from 'react';
import { type ActionName, actionNamedAfter } from '@/core/screen/fieldReducer';
import { usePart, type ReadonlyStore } from '@/core/screen/screenStore';
import { type OptionItem, type SelectionValue } from '@/core/values/selection';
import { DropDownV2, type DropDownV2Props } from '@/widgets/dropdowns/DropDownV2';
import { FieldAnchor } from './FieldAnchor';
import { PageLists } from './pageLists';

type ChoiceFieldProps<Name extends string, List extends string, Item extends OptionItem> = Omit<
  DropDownV2Props<Item>,
  'value' | 'onChange' | 'isLoading'
> & {
  section: ReadonlyStore<
    { [Field in Name]: SelectionValue<Item> | null } & { [Field in NoInfer<List>]?: Item[] }
  >;
  /** Called when the user taps "Done" in the drop-down. `value` is null if nothing is chosen. */
  onChange: (type: ActionName<Name>, value: SelectionValue<Item> | null) => void;
  name: Name;
  /**
   * The name of the section's field that contains the items to choose from. Pass either `options` or `data`. While the
   * section's field is undefined, the drop-down shows that the items are loading.
   */
  options?: List;
};

/** A drop-down in a form's section. It re-renders only when its own choice or list changes. */
export function ChoiceField<Name extends string, Item extends OptionItem, List extends string = never>({
  section,
  onChange,
  name,
  options,
  data,
  ...field
}: ChoiceFieldProps<Name, List, Item>) {
  const value = usePart(section, state => state[name]);
  const offered = usePart(section, state => (options ? state[options] : data));
  const lists = useContext(PageLists);
  return (
    <FieldAnchor name={name}>
      <DropDownV2
        // An empty list may have failed to load. With `source`, the drop-down then shows the error and lets the user
        // try again.
        source={offered?.length === 0 ? lists : undefined}
        {...field}
        data={offered}
        isLoading={!offered}
        onChange={choice => onChange(actionNamedAfter(name), choice.selectedList.length > 0 ? choice : null)}
        value={value}
      />
    </FieldAnchor>
  );
}
