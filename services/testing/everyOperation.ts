import { brokenPromises, recording } from './keptTypes';
import { lostInOtherForms } from './otherForms';

/** For each operation of a module: a call of it, and a part of the expected result. */
type Cases<Operations> = {
  [Name in keyof Operations]: [ask: (operation: Operations[Name]) => Promise<unknown>, result: object];
};

type Asked = Awaited<ReturnType<typeof recording>> & { ask: () => Promise<unknown> };

let askedBefore: () => Promise<unknown> = async () => undefined;
const answered = new Map<string, () => Promise<Asked>>();

/**
 * Creates a test for each operation of a module. Whatever the order of the tests, each operation is called once, and
 * only after the operations that are listed before it. An operation without a case is a type error.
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
    test(`the operation ${name} works with the local back end`, async () => {
      expect((await askInTurn()).result).toMatchObject({ error: false, ...result });
    });
  }
}

type Find = typeof brokenPromises;

/**
 * Creates a test that runs after all others and checks each operation with `find`. The test fails if `find` returns any
 * problem.
 */
const testAnswersAnew = (title: string, find: Find, exceptions: string[]) =>
  test(
    title,
    async () => {
      await askedBefore();
      const found: Record<string, string[]> = {};
      for (const [name, askInTurn] of answered) {
        const { ask, bodies } = await askInTurn();
        const ofOperation = await find(ask, bodies, exceptions);
        if (ofOperation.length > 0) found[name] = ofOperation;
      }
      expect(found).toEqual({});
    },
    120_000,
  );

/**
 * Checks that each operation returns data of its declared type, even if a member of the response is missing or has
 * another type. `exceptions` lists the members whose type may change.
 */
export const testKeptTypes = (subject: string, exceptions: string[] = []) =>
  testAnswersAnew(
    `if a response lacks a field, every operation for ${subject} returns data of its declared type`,
    brokenPromises,
    exceptions,
  );

/**
 * Checks that each operation returns the same data, in whatever format the service writes its response. `exceptions`
 * lists the members that aren't checked: those that are valid in one format only, and those without which the app
 * ignores the whole row.
 */
export const testOtherForms = (subject: string, exceptions: string[] = []) =>
  testAnswersAnew(
    `every operation for ${subject} returns the same data if a service writes numbers, ids or dates in another format`,
    lostInOtherForms,
    exceptions,
  );

/** Matches a list that contains a row with at least these members. */
export const listWith = (row: object): unknown => expect.arrayContaining([expect.objectContaining(row)]);
