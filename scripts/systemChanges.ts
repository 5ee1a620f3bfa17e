import { type ExpoConfig } from 'expo/config';
import { AndroidConfig, withAndroidManifest } from 'expo/config-plugins';

/** Without these, Android starts the app's window anew when one of them changes, and an open form is gone. */
const changes = ['fontScale', 'density', 'locale', 'layoutDirection'];

/** Has the app stay as it is when the user changes the system's font size, display size or language. */
export const withSystemChanges = (config: ExpoConfig) =>
  withAndroidManifest(config, project => {
    const { $: activity } = AndroidConfig.Manifest.getMainActivityOrThrow(project.modResults);
    const known = activity['android:configChanges']?.split('|') ?? [];
    activity['android:configChanges'] = [...new Set([...known, ...changes])].join('|');
    return project;
  });
