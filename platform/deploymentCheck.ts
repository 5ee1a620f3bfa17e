// Also imported by the build's own configuration, which runs in Node: keep it free of imports.

const required = [
  'EXPO_PUBLIC_GROWTHBOOK_API_HOST',
  'EXPO_PUBLIC_GROWTHBOOK_CLIENT_KEY',
  'EXPO_PUBLIC_GROWTHBOOK_DECRYPTION_KEY',
  'EXPO_PUBLIC_SERVICE_API_KEY',
  'EXPO_PUBLIC_CONSENT_API_KEY',
  'EXPO_PUBLIC_ZEP_PORTAL_ORIGIN',
  'EXPO_PUBLIC_LOG_ENDPOINT_URL',
  'EXPO_PUBLIC_LOG_API_KEY',
  'EXPO_PUBLIC_BASE_URL',
  'EXPO_PUBLIC_TRANSLATION_HOST',
];

/** Names of the settings that a release build needs and `env` lacks. */
export const missingDeploymentSettings = (env: Record<string, string | undefined>) =>
  required.filter(name => !env[name]);
