import { createMMKV, deleteMMKV, type MMKV } from 'react-native-mmkv';
import { randomBytes } from './secureRandom';
import { secureStore } from './secureStore';

const KEY_NAME = 'storeKey';
const STORE = 'dealora';

async function open() {
  let encryptionKey = await secureStore.getItem(KEY_NAME);
  if (!encryptionKey) {
    // A phone that was set up from a backup has the old file without its key: nobody can read it any more.
    deleteMMKV(STORE);
    encryptionKey = Array.from(randomBytes(16), byte => byte.toString(16).padStart(2, '0')).join('');
    await secureStore.setItem(KEY_NAME, encryptionKey);
  }
  return createMMKV({ id: STORE, encryptionKey, encryptionType: 'AES-256' });
}

let opened: Promise<MMKV> | undefined;

/** While its key can't be read there is no storage, since a new key would destroy what is stored. The next call tries again. */
function store(): Promise<MMKV> {
  opened ??= open().catch((fault: unknown) => {
    opened = undefined;
    throw fault;
  });
  return opened;
}

/** Encrypted texts that survive restarts. */
export const keyValueStore = {
  async getItem(key: string): Promise<string | null> {
    return (await store()).getString(key) ?? null;
  },
  async setItem(key: string, value: string) {
    (await store()).set(key, value);
  },
  async removeItem(key: string) {
    (await store()).remove(key);
  },
  async getKeys(): Promise<string[]> {
    return (await store()).getAllKeys();
  },
};
