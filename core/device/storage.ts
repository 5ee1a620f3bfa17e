import { createRecordStore, keyValueStore } from '@/platform/keyValueStore';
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

/** How the keys begin under which enquiries made without network lie, and all that belongs to them. */
export const QUEUED_ENQUIRY = 'root.queuedEnquiry';

// Nobody else has those enquiries, whereas all other values can be had again.
const queuedEnquiries = createRecordStore(QUEUED_ENQUIRY);

function storeOf(key: string) {
  if (key === StorageKeys.userCredentials) return secureStore;
  return key.startsWith(QUEUED_ENQUIRY) ? queuedEnquiries : keyValueStore;
}

/** Values that survive restarts, encrypted. The saved credentials lie in the platform's secure storage. */
export const encryptedStorage = {
  /** Answers once the value is written, and fails when it can't be. */
  async setItem<Key extends string>(key: Key, value: StoredValue<Key>): Promise<true> {
    await storeOf(key).setItem(key, JSON.stringify(value));
    return true;
  },
  async getItem<Key extends string>(key: Key): Promise<StoredValue<Key> | null> {
    const text = await storeOf(key).getItem(key);
    return text ? JSON.parse(text) : null;
  },
  async removeItem(key: string): Promise<void> {
    await storeOf(key).removeItem(key);
  },
  /** At least those of the queued enquiries. */
  getKeys: () => queuedEnquiries.getKeys(),
};
