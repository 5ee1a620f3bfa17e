import { t } from '@/i18n/i18n';

export const generateYesOrNo = (value: unknown) => t(value ? 'common.actions.yes' : 'common.actions.no');

export const changeNumberToBoolean = (value: unknown) => value === 1;

export const isEmptyOrNullOrUndefined = (value: unknown): value is '' | null | undefined =>
  value === '' || value === null || value === undefined;

/** A preset filter of the lead lists. */
export function generateFilterData(key: string, filterName: string) {
  return { data: { 1: 'Yes' }, is_active: 1, filterName, id: Date.now(), key };
}

export type Section<Item> = { title: string; data: Item[] };

/** Items by the text of one member, in the order in which the texts appear; those without it come last. */
export function groupByKey<Item>(
  items: readonly Item[] | null | undefined,
  key: keyof Item,
): Section<Item>[] {
  const groups = new Map<string, Item[]>();
  for (const item of items ?? []) {
    const title = String(item[key] ?? '');
    const group = groups.get(title);
    if (group) group.push(item);
    else groups.set(title, [item]);
  }
  const sections = Array.from(groups, ([title, data]) => ({ title, data }));
  return [...sections.filter(section => section.title), ...sections.filter(section => !section.title)];
}

/** A text as part of a test id. */
export function concateWithDash(text: string): string;
export function concateWithDash(text: string | null | undefined): string | undefined;
export function concateWithDash(text: string | null | undefined) {
  return text?.toLowerCase().replace(/\s+/g, '-');
}
