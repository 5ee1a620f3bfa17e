import { createStore, delMany, entries, get, set, setMany } from 'idb-keyval';

type Encrypted = { iv: Uint8Array<ArrayBuffer>; data: ArrayBuffer };

// Use IndexedDB, because queued enquiries contain pictures, and the browser's local storage is limited to 5 MB.
const store = createStore('dealora', 'entries');
const keys = createStore('dealora-key', 'keys');

async function readKey(): Promise<CryptoKey> {
  const stored = await get<CryptoKey>('key', keys);
  if (stored) return stored;
  const fresh = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
    'encrypt',
    'decrypt',
  ]);
  await set('key', fresh, keys);
  return fresh;
}

let foundKey: Promise<CryptoKey> | undefined;

/** Reads the key only once. After a failure, the next call tries again. */
const key = () =>
  (foundKey ??= readKey().catch((error: unknown) => {
    foundKey = undefined;
    throw error;
  }));

async function encrypt(text: string): Promise<Encrypted> {
  const iv = crypto.getRandomValues(new Uint8Array(12));
  const bytes = new TextEncoder().encode(text);
  return { iv, data: await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, await key(), bytes) };
}

async function decrypt({ iv, data }: Encrypted): Promise<string> {
  return new TextDecoder().decode(await crypto.subtle.decrypt({ name: 'AES-GCM', iv }, await key(), data));
}

const database = {
  async getItem(name: string): Promise<string | null> {
    const stored = await get<Encrypted>(name, store);
    return stored ? decrypt(stored) : null;
  },
  async getItems(prefix: string): Promise<Map<string, string>> {
    const texts = new Map<string, string>();
    const stored = (await entries<string, Encrypted>(store)).filter(([name]) => name.startsWith(prefix));
    const read = async ([name, value]: [string, Encrypted]) => void texts.set(name, await decrypt(value));
    await Promise.allSettled(stored.map(read));
    return texts;
  },
  async setItems(texts: [name: string, text: string][]) {
    const write = async ([name, text]: [string, string]): Promise<[string, Encrypted]> => [
      name,
      await encrypt(text),
    ];
    await setMany(await Promise.all(texts.map(write)), store);
  },
  removeItems: (names: string[]) => delMany(names, store),
};

const memory = new Map<string, string>();
const untilThePageCloses: typeof database = {
  getItem: async name => memory.get(name) ?? null,
  getItems: async prefix => new Map([...memory].filter(([name]) => name.startsWith(prefix))),
  setItems: async texts => texts.forEach(([name, text]) => memory.set(name, text)),
  removeItems: async names => names.forEach(name => memory.delete(name)),
};

/** Does nothing, because a browser's storage is never replaced. */
export function onStorageReplaced(_listener: () => void) {}

// Browsers can encrypt only on https and localhost pages. On other pages, the data is kept in memory and is lost when
// the page is closed.
export const keyValueStore = globalThis.crypto?.subtle ? database : untilThePageCloses;
