/** For each operation of a file: how to ask it, and a part of the result that it must give. */
type Cases<Operations> = {
  [Name in keyof Operations]: [ask: (operation: Operations[Name]) => Promise<unknown>, result: object];
};

/** A test for each operation, in the order of the cases. One without a case is a type error. */
export function testEvery<Operations extends object>(operations: Operations, cases: Cases<Operations>) {
  for (const name in cases) {
    const [ask, result] = cases[name];
    test(name, async () => {
      expect(await ask(operations[name])).toMatchObject({ error: false, ...result });
    });
  }
}

/** A list that holds such a row, among others. */
export const listWith = (row: object): unknown => expect.arrayContaining([expect.objectContaining(row)]);
