import { AESEncryptionKey, aesDecryptAsync, aesEncryptAsync, AESSealedData } from 'expo-crypto';
import { Directory, File, Paths } from 'expo-file-system';
import { moveAsync } from 'expo-file-system/legacy';
import { createMMKV, deleteMMKV, type MMKV } from 'react-native-mmkv';
import { opening } from './opening';
import { randomBytes } from './secureRandom';
import { secureStore } from './secureStore';

const KEY_NAME = 'storeKey';
const STORE = 'dealora';

const recordFolder = () => new Directory(Paths.document, 'records');

async function readKey(): Promise<string> {
  const stored = await secureStore.getItem(KEY_NAME);
  if (stored) return stored;
  // A phone that was set up from a backup has the old files without their key: nobody can read them any more.
  deleteMMKV(STORE);
  const records = recordFolder();
  if (records.exists) records.delete();
  const fresh = Array.from(randomBytes(16), byte => byte.toString(16).padStart(2, '0')).join('');
  await secureStore.setItem(KEY_NAME, fresh);
  return fresh;
}

/** While it can't be read there is no storage, since a new one would destroy what is stored. */
const key = opening(readKey);

const secretKey = async () => AESEncryptionKey.import(await key(), 'hex');

const store = opening(async (): Promise<MMKV> =>
  createMMKV({ id: STORE, encryptionKey: await key(), encryptionType: 'AES-256' }),
);

/** Encrypted texts that survive restarts. */
export const keyValueStore = {
  async getItem(name: string): Promise<string | null> {
    return (await store()).getString(name) ?? null;
  },
  async setItem(name: string, value: string) {
    (await store()).set(name, value);
  },
  async removeItem(name: string) {
    (await store()).remove(name);
  },
  async getKeys(): Promise<string[]> {
    return (await store()).getAllKeys();
  },
};

const UNFINISHED = '.part';

/**
 * Encrypted texts whose names begin alike, each in a file of its own: they survive any end. The store above now and then
 * writes all that it holds anew in its place, and an app that is ended meanwhile finds it empty.
 */
export function createRecordStore(prefix: string): typeof keyValueStore {
  const fileOf = (name: string) => new File(recordFolder(), name);

  async function write(name: string, value: string) {
    const sealed = await aesEncryptAsync(new TextEncoder().encode(value), await secretKey());
    const content = await sealed.combined();
    const part = fileOf(name + UNFINISHED);
    part.write(content);
    // On a full disk the rest is missing without a word.
    if (part.size !== content.length) {
      part.delete();
      throw new Error('The disk is full');
    }
    // In one step, whereas the file's own "move" first deletes what it replaces.
    await moveAsync({ from: part.uri, to: fileOf(name).uri });
  }

  /** Earlier versions kept them in the store above. What can't be taken over now stays there until the next start. */
  async function takeOver() {
    const names = (await keyValueStore.getKeys()).filter(name => name.startsWith(prefix));
    try {
      // What is known of an enquiry, such as its "…Status", goes before it: without, it would be sent again.
      for (const name of names.sort().reverse()) {
        const value = await keyValueStore.getItem(name);
        if (value !== null && !fileOf(name).exists) await write(name, value);
        await keyValueStore.removeItem(name);
      }
    } catch (error) {
      console.warn('Some records stay where they were:', error);
    }
  }

  const folder = opening(async () => {
    const records = recordFolder();
    records.create({ idempotent: true });
    for (const entry of records.list()) if (entry.name.endsWith(UNFINISHED)) entry.delete();
    await takeOver();
    return records;
  });

  return {
    async getItem(name) {
      await folder();
      const file = fileOf(name);
      if (!file.exists) return null;
      const sealed = AESSealedData.fromCombined(await file.bytes());
      return new TextDecoder().decode(await aesDecryptAsync(sealed, await secretKey()));
    },
    async setItem(name, value) {
      await folder();
      await write(name, value);
    },
    async removeItem(name) {
      await folder();
      const file = fileOf(name);
      if (file.exists) file.delete();
    },
    async getKeys() {
      const names = (await folder()).list().map(entry => entry.name);
      return names.filter(name => !name.endsWith(UNFINISHED));
    },
  };
}
