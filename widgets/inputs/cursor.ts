export type Typed = { text: string; cursor: number };

const groupingSign = /[.,\s]/;
const withoutGrouping = (text: string) => text.replace(/[.,\s]/g, '');

/** Returns where the cursor belongs after a text was regrouped: as many characters follow it as when it was typed. */
export function cursorIn(value: string, { text, cursor }: Typed): number {
  const behind = withoutGrouping(text.slice(cursor)).length;
  let place = value.length;
  while (place > 0 && withoutGrouping(value.slice(place)).length < behind) place -= 1;
  // Stay before a separator: behind it, Backspace would only delete the separator, which is then added again.
  while (place > 0 && groupingSign.test(value.charAt(place - 1))) place -= 1;
  return place;
}
