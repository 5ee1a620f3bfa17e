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

type Find = typeof brokenPromises;

/** A test after all of them: what is found for each operation has to be nothing. */
const testAnswersAnew = (title: string, find: Find, free: string[]) =>
  test(
    title,
    async () => {
      await askedBefore();
      const found: Record<string, string[]> = {};
      for (const [name, askInTurn] of answered) {
        const { ask, bodies } = await askInTurn();
        const ofOperation = await find(ask, bodies, free);
        if (ofOperation.length > 0) found[name] = ofOperation;
      }
      expect(found).toEqual({});
    },
    120_000,
  );

/**
 * What each gives stays what its type says, whichever member of its answer is missing or of another kind. `free` are the
 * members that have no single kind by their type.
 */
export const testKeptTypes = (free: string[] = []) =>
  testAnswersAnew('every operation returns data of its declared type', brokenPromises, free);

/**
 * In whatever form services write an answer, what an operation gives says the same. `free` are the members that count in one
 * form alone, or without which there is no row.
 */
export const testOtherForms = (free: string[] = []) =>
  testAnswersAnew('no operation loses data when a service uses another format', lostInOtherForms, free);

/** A list that holds such a row, among others. */
export const listWith = (row: object): unknown => expect.arrayContaining([expect.objectContaining(row)]);
