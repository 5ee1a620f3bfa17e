// The phone's JavaScript engine has what `lib` in tsconfig.json names, and these. Browsers and Node have more, such as
// `toSorted`, which would end a screen on the phone only.

/* eslint-disable @typescript-eslint/consistent-type-definitions -- only interfaces can be added to */

interface ReadonlyArray<T> {
  findLast(isWanted: (value: T, index: number, all: readonly T[]) => unknown): T | undefined;
  toReversed(): T[];
}

interface Array<T> {
  findLast(isWanted: (value: T, index: number, all: T[]) => unknown): T | undefined;
  toReversed(): T[];
}
