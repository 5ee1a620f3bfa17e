import { getCrashlytics, recordError } from '@react-native-firebase/crashlytics';

/** Never throws, so that a failed report doesn't keep the app from handling the error. */
export function reportCrash(error: Error): void {
  try {
    recordError(getCrashlytics(), error);
  } catch (failure) {
    console.warn('The crash could not be reported:', failure);
  }
}
