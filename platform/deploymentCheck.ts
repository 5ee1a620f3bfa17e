// Also imported by the build's own configuration, which runs in Node: keep it free of imports.

/** Settings that no release build can do without. */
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

export function requireDeploymentSettings(env: Record<string, string | undefined>) {
  const missing = required.filter(name => !env[name]);
  if (missing.length > 0) {
    throw new Error(`This build lacks deployment settings: ${missing.join(', ')}. See .env.example.`);
  }
}
