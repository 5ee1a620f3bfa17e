import { nativeApplicationVersion, nativeBuildVersion } from 'expo-application';

export const versionName = nativeApplicationVersion ?? '';
export const buildNumber = nativeBuildVersion ?? '';
