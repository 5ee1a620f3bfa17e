import { Config } from '@/core/settings/config';

/**
 * An option in a list of choices, such as a model or a lead source. Lists whose options have more members extend this
 * type.
 */
export type OptionItem = {
  _id: string;
  value: string;
  /** The text to show instead of `value` */
  displayLabel?: string;
  modelCode?: string;
  manufacturerCode?: string;
  /** Shown in grey, and can't be chosen */
  disabled?: boolean;
};

/** The value of a drop-down. */
export type SelectionValue<Item extends OptionItem = OptionItem> = {
  selectedList: Item[];
  /** What the field shows */
  text?: string;
};

type Id = string | number | null | undefined;
type List<Item> = readonly Item[] | null | undefined;

/**
 * Finds an item by its id. Ids are compared as texts, because they can be numbers in lists that an older release has
 * stored or that operators have entered.
 */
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

/** Selects an item, but keeps only its id, value and model code. */
export function selectFromTheList(list: List<OptionItem>, id: Id): SelectionValue | null {
  const item = findById(list, id);
  return convertToSelectedList(item?._id, item?.value, item?.modelCode);
}

/** Selects an item with all its members. For an unknown id, returns a selection of one empty item, never null. */
export function selectFromTheListV2<Item extends OptionItem>(list: List<Item>, id: Id): SelectionValue<Item> {
  const item = findById(list, id);
  return { selectedList: [Object.assign({}, item)], text: item?.value };
}

/** Selects an item and keeps all its properties, not only its id and text. Returns undefined for an unknown id. */
export function selectSingleDataFromDropDownList<Item extends OptionItem>(
  list: List<Item>,
  id: Id,
): SelectionValue<Item> | undefined {
  const item = id ? findById(list, id) : undefined;
  return item && { selectedList: [{ ...item }], text: item.value };
}

/**
 * Returns the choice that a record contains, as the value of a drop-down. If the list isn't loaded, or no longer
 * contains the item or its name, the text in the record is used.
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

/** Returns the id of the chosen item, or undefined if nothing is chosen. */
export const idOf = (selection: SelectionValue | null | undefined): string | undefined =>
  getValueFromSelectedList(selection, '_id');

/** Returns the text of the chosen item, for records that store both id and text. */
export const textOf = (selection: SelectionValue | null | undefined): string | undefined =>
  getValueFromSelectedList(selection, 'value');

export function getValueFrmMultiSelectList<Item extends OptionItem, Key extends keyof Item>(
  selection: Selection<Item>,
  key: Key,
): Item[Key][] {
  return selection?.selectedList?.map(item => item[key]) ?? [];
}

/** Returns the ids of the chosen items as a text that can be compared. The order in which they were chosen is ignored. */
export const sortedIds = (selection: Selection<OptionItem>): string =>
  JSON.stringify(getValueFrmMultiSelectList(selection, '_id').sort());

type PreferredModels = {
  model?: string | null;
  model_code?: string | null;
  model_secondary_preference?: string | null;
  model_secondary_preference_code?: string | null;
  model_third_preference?: string | null;
  model_third_preference_code?: string | null;
};

/** Returns the up to three models that a customer prefers, as the value of a multiple-choice field. */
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

/** Removes duplicates: keeps the first option of each id, in its place. */
export function eachOnce<Item extends OptionItem>(options: Item[]): Item[] {
  const taken = new Set<string>();
  return options.filter(({ _id }) => !taken.has(_id) && taken.add(_id));
}

/** @public */
export function checkBoxValue(isChecked: boolean, isPartial?: boolean) {
  if (isPartial) return 'indeterminate';
  return isChecked ? 'checked' : 'unchecked';
}
