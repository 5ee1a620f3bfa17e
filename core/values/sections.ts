type Section<Item> = { title: string; data: Item[] };

/**
 * Groups items that have the same value in the field `key`. The groups are in the order in which the values first
 * appear. Items without a value come last.
 */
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
