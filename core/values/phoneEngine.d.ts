// Methods that the phone's JavaScript engine has in addition to `lib` in tsconfig.json. Don't add others that only
// browsers and Node have, such as `toSorted`: they would crash a screen on the phone.

/* eslint-disable @typescript-eslint/consistent-type-definitions -- only interfaces can be added to */

interface ReadonlyArray<T> {
  findLast(isWanted: (value: T, index: number, all: readonly T[]) => unknown): T | undefined;
  toReversed(): T[];
}

interface Array<T> {
  findLast(isWanted: (value: T, index: number, all: T[]) => unknown): T | undefined;
  toReversed(): T[];
}
