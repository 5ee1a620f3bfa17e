import { requireDeploymentSettings } from './deploymentCheck';
import { pageOrigin } from './pageOrigin';

// Write out each name in full: the bundler replaces only the exact text `process.env.NAME` with the value.
const env = {
  EXPO_PUBLIC_GROWTHBOOK_API_HOST: process.env.EXPO_PUBLIC_GROWTHBOOK_API_HOST,
  EXPO_PUBLIC_GROWTHBOOK_CLIENT_KEY: process.env.EXPO_PUBLIC_GROWTHBOOK_CLIENT_KEY,
  EXPO_PUBLIC_GROWTHBOOK_DECRYPTION_KEY: process.env.EXPO_PUBLIC_GROWTHBOOK_DECRYPTION_KEY,
  EXPO_PUBLIC_SERVICE_API_KEY: process.env.EXPO_PUBLIC_SERVICE_API_KEY,
  EXPO_PUBLIC_CONSENT_API_KEY: process.env.EXPO_PUBLIC_CONSENT_API_KEY,
  EXPO_PUBLIC_ZEP_PORTAL_ORIGIN: process.env.EXPO_PUBLIC_ZEP_PORTAL_ORIGIN,
  EXPO_PUBLIC_LOG_ENDPOINT_URL: process.env.EXPO_PUBLIC_LOG_ENDPOINT_URL,
  EXPO_PUBLIC_LOG_API_KEY: process.env.EXPO_PUBLIC_LOG_API_KEY,
  EXPO_PUBLIC_BASE_URL: process.env.EXPO_PUBLIC_BASE_URL,
  EXPO_PUBLIC_TRANSLATION_HOST: process.env.EXPO_PUBLIC_TRANSLATION_HOST,
  EXPO_PUBLIC_GOOGLE_MAP_API_KEY: process.env.EXPO_PUBLIC_GOOGLE_MAP_API_KEY,
  EXPO_PUBLIC_IDENTITY_PROVIDER_URL: process.env.EXPO_PUBLIC_IDENTITY_PROVIDER_URL,
  EXPO_PUBLIC_APP_UPDATE_ANDROID_LINK: process.env.EXPO_PUBLIC_APP_UPDATE_ANDROID_LINK,
  EXPO_PUBLIC_APP_UPDATE_IOS_LINK: process.env.EXPO_PUBLIC_APP_UPDATE_IOS_LINK,
};

requireDeploymentSettings(env);

const text = (value: string | undefined) => value ?? '';
const url = (value: string | undefined) => (value?.startsWith('/') ? pageOrigin + value : text(value));

function urls(json: string | undefined): Record<string, string> {
  const record: object = JSON.parse(text(json));
  return Object.fromEntries(Object.entries(record).map(([name, value]) => [name, url(String(value))]));
}

/**
 * The settings of this installation. URLs that start with "/" are relative to the server that the web page was loaded
 * from.
 */
export const deployment = {
  GROWTHBOOK_API_HOST: url(env.EXPO_PUBLIC_GROWTHBOOK_API_HOST),
  GROWTHBOOK_CLIENT_KEY: text(env.EXPO_PUBLIC_GROWTHBOOK_CLIENT_KEY),
  GROWTHBOOK_DECRYPTION_KEY: text(env.EXPO_PUBLIC_GROWTHBOOK_DECRYPTION_KEY),
  SERVICE_API_KEY: text(env.EXPO_PUBLIC_SERVICE_API_KEY),
  CONSENT_API_KEY: text(env.EXPO_PUBLIC_CONSENT_API_KEY),
  ZEP_PORTAL_ORIGIN: text(env.EXPO_PUBLIC_ZEP_PORTAL_ORIGIN),
  LOG_ENDPOINT_URL: url(env.EXPO_PUBLIC_LOG_ENDPOINT_URL),
  LOG_API_KEY: text(env.EXPO_PUBLIC_LOG_API_KEY),
  TRANSLATION_HOST: url(env.EXPO_PUBLIC_TRANSLATION_HOST),
  BASE_URL: urls(env.EXPO_PUBLIC_BASE_URL),
  GOOGLE_MAP_API_KEY: text(env.EXPO_PUBLIC_GOOGLE_MAP_API_KEY),
  /** If this setting is empty, the URL is built from the cloud region in the feature flags. */
  IDENTITY_PROVIDER_URL: url(env.EXPO_PUBLIC_IDENTITY_PROVIDER_URL),
  APP_UPDATE_ANDROID_LINK: text(env.EXPO_PUBLIC_APP_UPDATE_ANDROID_LINK),
  APP_UPDATE_IOS_LINK: text(env.EXPO_PUBLIC_APP_UPDATE_IOS_LINK),
};
