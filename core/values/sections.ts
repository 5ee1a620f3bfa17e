type Section<Item> = { title: string; data: Item[] };

/** Groups items by one member, in the order in which its values first appear. Items without a value come last. */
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
