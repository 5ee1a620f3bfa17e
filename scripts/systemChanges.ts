import { type ExpoConfig } from 'expo/config';
import { AndroidConfig, withAndroidManifest } from 'expo/config-plugins';

/**
 * System settings whose changes the app handles itself. Otherwise Android would restart the app's window at each
 * change, and an open form would be lost.
 */
const changes = ['fontScale', 'density', 'locale', 'layoutDirection', 'navigation'];

/**
 * Keeps the app running when the user changes the system's font size, display size or language, or connects a keyboard
 * or a barcode scanner.
 */
export const withSystemChanges = (config: ExpoConfig) =>
  withAndroidManifest(config, project => {
    const { $: activity } = AndroidConfig.Manifest.getMainActivityOrThrow(project.modResults);
    const known = activity['android:configChanges']?.split('|') ?? [];
    activity['android:configChanges'] = [...new Set([...known, ...changes])].join('|');
    return project;
  });
