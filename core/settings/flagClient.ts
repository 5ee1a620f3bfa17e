import {
  configureCache,
  type FeatureApiResponse,
  GrowthBook,
  setPolyfills,
} from '@growthbook/growthbook-react';
import { encryptedStorage, StorageKeys } from '@/core/device/storage';
import { store } from '@/core/store/store';
import { deployment } from '@/platform/deployment';
import { flagCrypto } from '@/platform/flagCrypto';
import { openCredentials } from '@/platform/openRequests';

/** Whether there are any: the service always has some. */
export const hasFlags = (features: FeatureApiResponse['features'] = {}) => Object.keys(features).length > 0;

/**
 * Leaves out an empty list of flags. The service sends one beside the encrypted flags, and if these can't be read, it would
 * switch everything off.
 */
async function fetchFlags(address: string, options?: RequestInit): Promise<Response> {
  const response = await fetch(address, { ...options, credentials: openCredentials });
  const { features, ...payload }: FeatureApiResponse = await response.json();
  const answer = hasFlags(features) ? { ...payload, features } : payload;
  return new Response(JSON.stringify(answer), response);
}

setPolyfills({
  SubtleCrypto: flagCrypto,
  // No cache until the encrypted one is in place: a browser's own local storage isn't for it.
  localStorage: undefined,
  fetch: fetchFlags,
});

/** Remote settings and feature flags. */
export const growthBookClient = new GrowthBook({
  apiHost: deployment.GROWTHBOOK_API_HOST,
  clientKey: deployment.GROWTHBOOK_CLIENT_KEY,
  decryptionKey: deployment.GROWTHBOOK_DECRYPTION_KEY,
  debug: false,
  enableDevMode: false,
  trackingCallback: () => {},
  attributes: { countryCode: 'IDN', os: 'android' },
});

/** Keeps the client's cache in the encrypted storage. */
export function storeGrowthBookLocalStorage() {
  setPolyfills({
    localStorage: {
      // The client parses what it reads: "null" is its form of nothing.
      getItem: async (key: string) => String((await encryptedStorage.getItem(key)) ?? 'null'),
      async setItem(key: string, value: string) {
        await encryptedStorage.setItem(key, value);
      },
    },
  });
}

/** Also saves the flags just received, for starts without network. Wait for it before reading them back. */
export async function configureGrowthBookCache() {
  configureCache({
    cacheKey: StorageKeys.gbFeaturesCache,
    staleTTL: 60_000,
    maxAge: 86_400_000,
    maxEntries: 10,
    disableCache: false,
  });
  const payload = growthBookClient.getPayload();
  // Flags that can't be read must not replace those that the last start could read.
  if (!payload.encryptedFeatures || !hasFlags(growthBookClient.getDecryptedPayload().features)) return;
  try {
    await encryptedStorage.setItem(StorageKeys.growthBookDecryptedPayload, payload);
  } catch {
    // The flags are in force all the same; only a start without network will lack them.
  }
}

/** The encrypted flags of the last start with network. */
export async function getCachedFeatures(): Promise<string | null> {
  try {
    const payload = await encryptedStorage.getItem(StorageKeys.growthBookDecryptedPayload);
    return payload?.encryptedFeatures || null;
  } catch {
    return null;
  }
}

/** Flags may depend on the signed-in user's designation. */
export function setGrowthBookAttributesForUser() {
  const { designation } = store.getState().auth.userDetails;
  const attributes = growthBookClient.getAttributes();
  void growthBookClient.setAttributes(designation ? { ...attributes, role: designation } : attributes);
}

export function removeGrowthBookAttributesForUser() {
  const { role, ...others } = growthBookClient.getAttributes();
  void growthBookClient.setAttributes(others);
}
