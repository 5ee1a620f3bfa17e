import { keyValueStore } from '@/platform/keyValueStore';
import { secureStore } from '@/platform/secureStore';

export const StorageKeys = {
  biometricEnabled: 'biometricEnabled',
  userCredentials: 'userCredentials',
  fcmToken: 'fcmToken',
  gbFeaturesCache: 'gbFeaturesCache',
  growthBookDecryptedPayload: 'growthBookDecryptedPayload',
} as const;

type StoredValues = {
  biometricEnabled: boolean;
  userCredentials: { username: string; password: string };
  fcmToken: string;
  gbFeaturesCache: string;
  growthBookDecryptedPayload: { encryptedFeatures?: string };
};
type StoredValue<Key> = Key extends keyof StoredValues ? StoredValues[Key] : unknown;

const isSecret = (key: string) => key === StorageKeys.userCredentials;

/**
 * Stores encrypted values that survive restarts. Only the saved credentials are kept elsewhere, in the platform's
 * secure storage.
 */
export const encryptedStorage = {
  /** Resolves once the value is written. Throws if that fails. */
  async setItem<Key extends string>(key: Key, value: StoredValue<Key>): Promise<true> {
    if (isSecret(key)) await secureStore.setItem(key, JSON.stringify(value));
    else await this.setItems([[key, value]]);
    return true;
  },
  /** Writes all values or, if that fails, none. */
  async setItems(values: [key: string, value: unknown][]): Promise<void> {
    if (values.length > 0)
      await keyValueStore.setItems(values.map(([key, value]) => [key, JSON.stringify(value)]));
  },
  async getItem<Key extends string>(key: Key): Promise<StoredValue<Key> | null> {
    const text = await (isSecret(key) ? secureStore : keyValueStore).getItem(key);
    return text ? JSON.parse(text) : null;
  },
  /** Returns the values whose keys start with `prefix`, by key. Values that can't be read are left out. */
  async getItems(prefix: string): Promise<Map<string, unknown>> {
    const values = new Map<string, unknown>();
    for (const [key, text] of await keyValueStore.getItems(prefix)) {
      try {
        values.set(key, JSON.parse(text));
      } catch {
        // Leave out a damaged value: the others can still be used.
      }
    }
    return values;
  },
  async removeItem(key: string): Promise<void> {
    if (isSecret(key)) await secureStore.removeItem(key);
    else await this.removeItems([key]);
  },
  async removeItems(keys: string[]): Promise<void> {
    if (keys.length > 0) await keyValueStore.removeItems(keys);
  },
};
