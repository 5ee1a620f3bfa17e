import { deleteDatabaseAsync, openDatabaseAsync } from 'expo-sqlite';
import { opening } from './opening';
import { randomBytes } from './secureRandom';
import { secureStore } from './secureStore';

const KEY_NAME = 'storeKey';
const FILE = 'dealora.db';

async function readKey(): Promise<string> {
  const stored = await secureStore.getItem(KEY_NAME);
  if (stored) return stored;
  // Delete a database whose key is missing, because nobody can read it any more. This happens on a phone that was set
  // up from a backup. On the first start there is no database yet, and deleting fails.
  await deleteDatabaseAsync(FILE).catch(() => undefined);
  const fresh = Array.from(randomBytes(32), byte => byte.toString(16).padStart(2, '0')).join('');
  await secureStore.setItem(KEY_NAME, fresh);
  return fresh;
}

// If the secure storage fails, every read and write fails until it works again. Don't create a new key in that case,
// because it would make the stored data unreadable.
const database = opening(async () => {
  const key = await readKey();
  const opened = await openDatabaseAsync(FILE);
  // "FULL" waits until the data is on the disk, so that it survives even a power cut.
  await opened.execAsync(`
    PRAGMA key = "x'${key}'";
    PRAGMA journal_mode = WAL;
    PRAGMA synchronous = FULL;
    CREATE TABLE IF NOT EXISTS texts (name TEXT PRIMARY KEY, text TEXT);
  `);
  return opened;
});

type Row = { name: string; text: string };

/** Stores encrypted texts that survive restarts. Each call writes all of its texts or none. */
export const keyValueStore = {
  async getItem(name: string): Promise<string | null> {
    const row = await (await database()).getFirstAsync<Row>('SELECT text FROM texts WHERE name = ?', [name]);
    return row?.text ?? null;
  },
  /** Returns all texts whose names start with `prefix`, by name. */
  async getItems(prefix: string): Promise<Map<string, string>> {
    const query = 'SELECT name, text FROM texts WHERE name GLOB ?';
    const rows = await (await database()).getAllAsync<Row>(query, [`${prefix}*`]);
    return new Map(rows.map(({ name, text }) => [name, text]));
  },
  async setItems(texts: [name: string, text: string][]) {
    const rows = texts.map(() => '(?, ?)').join(', ');
    await (await database()).runAsync(`INSERT OR REPLACE INTO texts VALUES ${rows}`, texts.flat());
  },
  async removeItems(names: string[]) {
    const places = names.map(() => '?').join(', ');
    await (await database()).runAsync(`DELETE FROM texts WHERE name IN (${places})`, names);
  },
};
