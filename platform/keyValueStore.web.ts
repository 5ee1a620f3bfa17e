import { createStore, del, get, keys as keysOf, set, update } from 'idb-keyval';
import { opening } from './opening';

type Encrypted = { iv: Uint8Array<ArrayBuffer>; data: ArrayBuffer };

// A database, since the queue of enquiries carries pictures: the browser's local storage ends at 5 MB.
const entries = createStore('dealora', 'entries');
const keys = createStore('dealora-key', 'keys');

const key = opening(async (): Promise<CryptoKey> => {
  const stored = await get<CryptoKey>('key', keys);
  if (stored) return stored;
  const fresh = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
    'encrypt',
    'decrypt',
  ]);
  // Another tab may have been quicker.
  await update<CryptoKey>('key', old => old ?? fresh, keys);
  return (await get<CryptoKey>('key', keys)) ?? fresh;
});

const database = {
  async getItem(name: string): Promise<string | null> {
    const stored = await get<Encrypted>(name, entries);
    if (!stored) return null;
    const data = await crypto.subtle.decrypt({ name: 'AES-GCM', iv: stored.iv }, await key(), stored.data);
    return new TextDecoder().decode(data);
  },
  async setItem(name: string, value: string) {
    const iv = crypto.getRandomValues(new Uint8Array(12));
    const text = new TextEncoder().encode(value);
    const data = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, await key(), text);
    await set(name, { iv, data }, entries);
  },
  removeItem: (name: string) => del(name, entries),
  getKeys: () => keysOf<string>(entries),
};

const texts = new Map<string, string>();
const memory = {
  getItem: async (name: string) => texts.get(name) ?? null,
  async setItem(name: string, value: string) {
    texts.set(name, value);
  },
  async removeItem(name: string) {
    texts.delete(name);
  },
  getKeys: async () => [...texts.keys()],
};

// Browsers encrypt only on https and localhost pages. Elsewhere nothing outlives the page.
export const keyValueStore = globalThis.crypto?.subtle ? database : memory;

/** A browser's database writes each entry whole or not at all, and never another one with it. */
export const createRecordStore = (_prefix: string) => keyValueStore;
