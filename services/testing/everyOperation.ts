import { brokenPromises, recording } from './keptTypes';
import { lostInOtherForms } from './otherForms';

/** For each operation of a file: how to ask it, and a part of the result that it must give. */
type Cases<Operations> = {
  [Name in keyof Operations]: [ask: (operation: Operations[Name]) => Promise<unknown>, result: object];
};

type Asked = Awaited<ReturnType<typeof recording>> & { ask: () => Promise<unknown> };

let askedBefore: () => Promise<unknown> = async () => undefined;
const answered = new Map<string, () => Promise<Asked>>();

/**
 * A test for each operation. In whatever order the tests run, each operation is asked once, after those whose cases stand
 * before its own. One without a case is a type error.
 */
export function testEvery<Operations extends object>(operations: Operations, cases: Cases<Operations>) {
  for (const name in cases) {
    const [askOf, result] = cases[name];
    const ask = () => askOf(operations[name]);
    const before = askedBefore;
    let answer: Promise<Asked> | undefined;
    const askInTurn = () => (answer ??= before().then(async () => ({ ...(await recording(ask)), ask })));
    askedBefore = () => askInTurn().catch(() => undefined);
    answered.set(name, askInTurn);
    test(name, async () => {
      expect((await askInTurn()).result).toMatchObject({ error: false, ...result });
    });
  }
}

/**
 * After all of them: what each gives stays what its type says, whichever member of its answer is missing or of another
 * kind. `free` are the members that have no single kind by their type.
 */
export function testKeptTypes(free: string[] = []) {
  test('whatever its answer holds, an operation gives what its type says', async () => {
    await askedBefore();
    const broken: Record<string, string[]> = {};
    for (const [name, askInTurn] of answered) {
      const { ask, bodies } = await askInTurn();
      const found = await brokenPromises(ask, bodies, free);
      if (found.length > 0) broken[name] = found;
    }
    expect(broken).toEqual({});
  }, 120_000);
}

/**
 * After all of them: in whatever form services write an answer, what an operation gives says the same. `free` are the members
 * that count in one form alone, or without which there is no row.
 */
export function testOtherForms(free: string[] = []) {
  test('whatever the form of its answer, an operation loses nothing', async () => {
    await askedBefore();
    const lost: Record<string, string[]> = {};
    for (const [name, askInTurn] of answered) {
      const { ask, bodies } = await askInTurn();
      const found = await lostInOtherForms(ask, bodies, free);
      if (found.length > 0) lost[name] = found;
    }
    expect(lost).toEqual({});
  });
}

/** A list that holds such a row, among others. */
export const listWith = (row: object): unknown => expect.arrayContaining([expect.objectContaining(row)]);
