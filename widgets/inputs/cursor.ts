export type Typed = { text: string; cursor: number };

const groupingSign = /[.,\s]/;
const withoutGrouping = (text: string) => text.replace(/[.,\s]/g, '');

/** The place in a text that was grouped anew: as much stays behind the cursor as when it was typed. */
export function cursorIn(value: string, { text, cursor }: Typed): number {
  const behind = withoutGrouping(text.slice(cursor)).length;
  let place = value.length;
  while (place > 0 && withoutGrouping(value.slice(place)).length < behind) place -= 1;
  // Before a point, not after it: otherwise Backspace would take the point, which comes back.
  while (place > 0 && groupingSign.test(value.charAt(place - 1))) place -= 1;
  return place;
}
