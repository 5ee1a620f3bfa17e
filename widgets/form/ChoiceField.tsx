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
  /** Nothing chosen is null, also where something was before. */
  onChange: (type: ActionName<Name>, value: SelectionValue<Item> | null) => void;
  name: Name;
  /** The section's list that is offered, in place of `data` from elsewhere. Undefined, it is still on its way. */
  options?: List;
};

/** A drop-down of a form's section: it draws for its own choice and list. */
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
        // An empty list may be one that couldn't be had: then it says so, and can be asked for again in its place.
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
