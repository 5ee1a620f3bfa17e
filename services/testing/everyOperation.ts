/** For each operation of a file: how to ask it, and a part of the result that it must give. */
type Cases<Operations> = {
  [Name in keyof Operations]: [ask: (operation: Operations[Name]) => Promise<unknown>, result: object];
};

let askedBefore: () => Promise<unknown> = async () => undefined;

/**
 * A test for each operation. In whatever order the tests run, each operation is asked once, after those whose cases stand
 * before its own. One without a case is a type error.
 */
export function testEvery<Operations extends object>(operations: Operations, cases: Cases<Operations>) {
  for (const name in cases) {
    const [ask, result] = cases[name];
    const before = askedBefore;
    let answer: Promise<unknown> | undefined;
    const askInTurn = () => (answer ??= before().then(() => ask(operations[name])));
    askedBefore = () => askInTurn().catch(() => undefined);
    test(name, async () => {
      expect(await askInTurn()).toMatchObject({ error: false, ...result });
    });
  }
}

/** A list that holds such a row, among others. */
export const listWith = (row: object): unknown => expect.arrayContaining([expect.objectContaining(row)]);
