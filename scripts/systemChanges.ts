import { type ExpoConfig } from 'expo/config';
import { AndroidConfig, withAndroidManifest } from 'expo/config-plugins';

/** System settings. If one of them changed, Android would restart the app's window, and an open form would be lost. */
const changes = ['fontScale', 'density', 'locale', 'layoutDirection'];

/** Keeps the app running when the user changes the system's font size, display size or language. */
export const withSystemChanges = (config: ExpoConfig) =>
  withAndroidManifest(config, project => {
    const { $: activity } = AndroidConfig.Manifest.getMainActivityOrThrow(project.modResults);
    const known = activity['android:configChanges']?.split('|') ?? [];
    activity['android:configChanges'] = [...new Set([...known, ...changes])].join('|');
    return project;
  });
