import { getCrashlytics, recordError } from '@react-native-firebase/crashlytics';

export function reportCrash(error: Error): void {
  recordError(getCrashlytics(), error);
}
