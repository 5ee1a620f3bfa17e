/** For `memo`: like its own comparison, but a style written inline equals one that says the same. */
export function looksTheSame<Props extends object>(before: Props, after: Props): boolean {
  const names = new Set([...Object.keys(before), ...Object.keys(after)]);
  return [...names].every(name => {
    const was: unknown = Reflect.get(before, name);
    const is: unknown = Reflect.get(after, name);
    return Object.is(was, is) || (/style$/i.test(name) && sameStyle(was, is));
  });
}

function sameStyle(one: unknown, other: unknown): boolean {
  if (Object.is(one, other)) return true;
  if (typeof one !== 'object' || typeof other !== 'object' || !one || !other) return false;
  const names = Object.keys(one);
  return (
    names.length === Object.keys(other).length &&
    names.every(name => sameStyle(Reflect.get(one, name), Reflect.get(other, name)))
  );
}
