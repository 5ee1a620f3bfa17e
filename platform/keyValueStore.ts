import { getItemAsync, setItemAsync } from 'expo-secure-store';
import { deleteDatabaseAsync, openDatabaseAsync, type SQLiteDatabase } from 'expo-sqlite';
import { reportCrash } from './crashReports';
import { randomBytes } from './secureRandom';

const FILE = 'dealora.db';
const KEY_NAME = 'storeKey';
const COPY = { keychainService: 'copy' };

const newKey = () => Array.from(randomBytes(32), byte => byte.toString(16).padStart(2, '0')).join('');

/**
 * Returns the encryption key of the database. Sometimes, Android's key store can't find its keys for a moment. The
 * library then deletes the value that it should read. That's why there is a copy.
 */
async function readKey(): Promise<string> {
  const stored = await getItemAsync(KEY_NAME);
  if (stored) return stored;
  // This write fails until the key store works again. Only then read the copy, otherwise it would be deleted, too.
  await setItemAsync(KEY_NAME, '');
  const key = (await getItemAsync(KEY_NAME, COPY)) || newKey();
  await setItemAsync(KEY_NAME, key, COPY);
  await setItemAsync(KEY_NAME, key);
  return key;
}

let opened: SQLiteDatabase | undefined;

async function open(): Promise<SQLiteDatabase> {
  const key = await readKey();
  opened = await openDatabaseAsync(FILE);
  // "FULL" waits until the data is on the disk, so that it survives even a power cut.
  await opened.execAsync(`
    PRAGMA key = "x'${key}'";
    PRAGMA journal_mode = WAL;
    PRAGMA synchronous = FULL;
    CREATE TABLE IF NOT EXISTS texts (name TEXT PRIMARY KEY, text TEXT);
  `);
  return opened;
}

const report = (error: unknown) => reportCrash(new Error(`The database has failed: ${String(error)}`));

type Call<Result> = (database: SQLiteDatabase) => Promise<Result>;

/**
 * Runs a call. If the database seems to be damaged, repeats the call on a new connection, because SQLite reports a
 * single failed read as damage, too. If the new connection also finds damage, replaces the database by an empty one,
 * because otherwise the app could never store anything again.
 */
async function attempt<Result>(call: Call<Result>, timesDamaged = 0): Promise<Result> {
  try {
    if (timesDamaged === 2) {
      await deleteDatabaseAsync(FILE);
      onReplaced();
    }
    return await call(opened ?? (await open()));
  } catch (error) {
    report(error);
    // Close the connection. After it has found damage, it would report any further error as "out of memory".
    await opened?.closeAsync().catch(() => undefined);
    opened = undefined;
    if (timesDamaged === 2 || !isDamage(error)) throw error;
    return attempt(call, timesDamaged + 1);
  }
}

/** Tells whether the file seems to be damaged, or was encrypted with a key that is lost. */
const isDamage = (error: unknown) =>
  /malformed|not a database|SQL logic error|no such table/.test(String(error));

let lastCall: Promise<unknown> = Promise.resolve();
let onReplaced = () => {};

/** Sets what happens after a damaged database was replaced by an empty one. */
export function onStorageReplaced(listener: () => void) {
  onReplaced = listener;
}

/** Runs a call after all earlier ones have ended. */
function run<Result>(call: Call<Result>): Promise<Result> {
  const result = lastCall.then(() => attempt(call));
  // Don't keep the result itself: it may contain many pictures.
  const end = () => undefined;
  lastCall = result.then(end, end);
  return result;
}

type Row = { name: string; text: string };

async function readText(database: SQLiteDatabase, name: string): Promise<string | undefined> {
  return (await database.getFirstAsync<Row>('SELECT text FROM texts WHERE name = ?', [name]))?.text;
}

/** Reads all texts whose names start with `prefix`. Leaves out texts that can't be read. */
async function readTexts(database: SQLiteDatabase, prefix: string): Promise<Map<string, string>> {
  const texts = new Map<string, string>();
  const rows = 'FROM texts WHERE name GLOB ?';
  function leaveOut(error: unknown) {
    if (isDamage(error)) throw error;
    report(error);
  }
  try {
    // Read one row at a time, because all rows together may be too large for the memory of a cheap phone.
    const all = database.getEachAsync<Row>(`SELECT name, text ${rows}`, [`${prefix}*`]);
    for await (const { name, text } of all) texts.set(name, text);
  } catch (error) {
    leaveOut(error);
    // An error ends `getEachAsync`. Read the remaining texts by their names.
    for (const { name } of await database.getAllAsync<Row>(`SELECT name ${rows}`, [`${prefix}*`])) {
      const text = texts.get(name) ?? (await readText(database, name).catch(leaveOut));
      if (text !== undefined) texts.set(name, text);
    }
  }
  return texts;
}

/** Stores encrypted texts that survive restarts. Each call writes all of its texts or none. */
export const keyValueStore = {
  getItem: async (name: string): Promise<string | null> =>
    (await run(database => readText(database, name))) ?? null,
  /** Returns all texts whose names start with `prefix`, by name. Texts that can't be read are left out. */
  getItems: (prefix: string) => run(database => readTexts(database, prefix)),
  async setItems(texts: [name: string, text: string][]) {
    const rows = texts.map(() => '(?, ?)').join(', ');
    await run(database => database.runAsync(`INSERT OR REPLACE INTO texts VALUES ${rows}`, texts.flat()));
  },
  async removeItems(names: string[]) {
    const places = names.map(() => '?').join(', ');
    await run(database => database.runAsync(`DELETE FROM texts WHERE name IN (${places})`, names));
  },
};
