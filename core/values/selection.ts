import { Config } from '@/core/settings/config';

/** An entry of a master list. Lists whose entries carry more members have types of their own over this one. */
export type OptionItem = {
  _id: string;
  value: string;
  /** Shown instead of the value */
  displayLabel?: string;
  modelCode?: string;
  manufacturerCode?: string;
  /** Shown greyed, and can't be picked */
  disabled?: boolean;
};

/** What a drop-down field holds. */
export type SelectionValue<Item extends OptionItem = OptionItem> = {
  selectedList: Item[];
  /** What the field shows */
  text?: string;
};

type Id = string | number | null | undefined;
type List<Item> = readonly Item[] | null | undefined;

/** Lists that an older release left on the device, and what operators enter, have numbers for ids, too. */
const findById = <Item extends OptionItem>(list: List<Item>, id: Id) =>
  list?.find(item => String(item._id) === String(id));

export function convertToSelectedList(
  id: string | null | undefined,
  value: string | null | undefined,
  modelCode?: string | null,
): SelectionValue | null {
  if (!id || !value) return null;
  return {
    selectedList: [{ _id: id, value, modelCode: modelCode ?? undefined }],
    text: modelCode ? `${modelCode} - ${value}` : value,
  };
}

/** The item with its id, value and model code only. */
export function selectFromTheList(list: List<OptionItem>, id: Id): SelectionValue | null {
  const item = findById(list, id);
  return convertToSelectedList(item?._id, item?.value, item?.modelCode);
}

/** The item with all its members. An unknown id gives a selection of one empty item, never null. */
export function selectFromTheListV2<Item extends OptionItem>(list: List<Item>, id: Id): SelectionValue<Item> {
  const item = findById(list, id);
  return { selectedList: [Object.assign({}, item)], text: item?.value };
}

/** The item with all its members, or nothing. */
export function selectSingleDataFromDropDownList<Item extends OptionItem>(
  list: List<Item>,
  id: Id,
): SelectionValue<Item> | undefined {
  const item = id ? findById(list, id) : undefined;
  return item && { selectedList: [{ ...item }], text: item.value };
}

/**
 * What a record says was chosen. Lists lose entries or their names, and may be out of reach; the record's own text then
 * stands in.
 */
export function storedSelection<Item extends OptionItem>(
  list: List<Item>,
  id: string | null | undefined,
  text?: string | null,
): SelectionValue<Item | OptionItem> | null {
  const item = id ? findById(list, id) : undefined;
  if (!item) return convertToSelectedList(id, text);
  const value = item.value || (text ?? '');
  return { selectedList: [{ ...item, value }], text: item.displayLabel || value };
}

type Selection<Item extends OptionItem> = Partial<SelectionValue<Item>> | null | undefined;

export function getValueFromSelectedList<Item extends OptionItem, Key extends keyof Item>(
  selection: Selection<Item>,
  key: Key,
): Item[Key] | undefined {
  return selection?.selectedList?.[0]?.[key];
}

/** The id of what is chosen; nothing while nothing is. */
export const idOf = (selection: SelectionValue | null | undefined): string | undefined =>
  getValueFromSelectedList(selection, '_id');

/** Its text, for records that hold both. */
export const textOf = (selection: SelectionValue | null | undefined): string | undefined =>
  getValueFromSelectedList(selection, 'value');

export function getValueFrmMultiSelectList<Item extends OptionItem, Key extends keyof Item>(
  selection: Selection<Item>,
  key: Key,
): Item[Key][] {
  return selection?.selectedList?.map(item => item[key]) ?? [];
}

type PreferredModels = {
  model?: string | null;
  model_code?: string | null;
  model_secondary_preference?: string | null;
  model_secondary_preference_code?: string | null;
  model_third_preference?: string | null;
  model_third_preference_code?: string | null;
};

/** The up to three models that an enquiry's customer prefers, as a multi-choice value. */
export function getPreferedModelList(enquiry: PreferredModels): SelectionValue {
  const { model, model_secondary_preference: second, model_third_preference: third } = enquiry;
  const models = [
    { _id: enquiry.model_code, value: model },
    { _id: enquiry.model_secondary_preference_code, value: second },
    { _id: enquiry.model_third_preference_code, value: third },
  ];
  return {
    selectedList: models.flatMap(({ _id, value }) =>
      _id && value ? [{ _id, manufacturerCode: Config.DEFAULT_MANUFACRTURE_CODE, value }] : [],
    ),
    text: [model ?? '', ...[second, third].filter(Boolean)].join(', '),
  };
}

/** The first option of each id, in its place. */
export function eachOnce<Item extends OptionItem>(options: Item[]): Item[] {
  const taken = new Set<string>();
  return options.filter(({ _id }) => !taken.has(_id) && taken.add(_id));
}

/** @public */
export function checkBoxValue(isChecked: boolean, isPartial?: boolean) {
  if (isPartial) return 'indeterminate';
  return isChecked ? 'checked' : 'unchecked';
}
