type Section<Item> = { title: string; data: Item[] };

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
