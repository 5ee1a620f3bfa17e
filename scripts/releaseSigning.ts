import { type ExpoConfig } from 'expo/config';
import { withAppBuildGradle } from 'expo/config-plugins';

// The template signs releases with a publicly known key, with which anyone could publish updates of the app.
const debugKey = /(\n {8}release \{[^}]*signingConfig signingConfigs\.)debug/;

// Signs with the key from the settings. If no key is configured, Gradle refuses to sign.
const ownKey = `
        release {
            def values = new Properties()
            ['.env', '.env.local'].collect { new File(projectRoot, it) }.findAll { it.exists() }.each { found ->
                found.withInputStream { values.load(it) }
            }
            values.putAll(System.getenv())
            if (values.ANDROID_KEYSTORE) {
                storeFile new File(projectRoot).toPath().resolve(values.ANDROID_KEYSTORE).toFile()
                storePassword values.ANDROID_KEYSTORE_PASSWORD
                keyAlias values.ANDROID_KEY_ALIAS
                keyPassword values.ANDROID_KEY_PASSWORD
            }
        }`;

/** Makes the generated project sign releases with the key named in the settings. */
export const withReleaseSigning = (config: ExpoConfig) =>
  withAppBuildGradle(config, project => {
    const { contents } = project.modResults;
    if (contents.includes(ownKey)) return project; // already done by an earlier run
    const signed = contents
      .replace(debugKey, '$1release')
      .replace('signingConfigs {', start => start + ownKey);
    if (!debugKey.test(contents))
      throw new Error("Expo's template signs releases in a new way. Adapt scripts/releaseSigning.ts to it.");
    project.modResults.contents = signed;
    return project;
  });
