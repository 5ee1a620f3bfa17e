import { type ExpoConfig } from 'expo/config';
import { withAppBuildGradle } from 'expo/config-plugins';

// The template signs releases with a key that everybody has, so that anyone could publish updates of the app.
const debugKey = /(\n {8}release \{[^}]*signingConfig signingConfigs\.)debug/;

// Without a key, Gradle refuses to sign.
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

/** Has the generated project sign releases with the key that the settings name. */
export const withReleaseSigning = (config: ExpoConfig) =>
  withAppBuildGradle(config, project => {
    const { contents } = project.modResults;
    if (contents.includes(ownKey)) return project; // generated before
    const signed = contents
      .replace(debugKey, '$1release')
      .replace('signingConfigs {', start => start + ownKey);
    if (!debugKey.test(contents))
      throw new Error('The template signs releases in a new way: see releaseSigning.ts.');
    project.modResults.contents = signed;
    return project;
  });
