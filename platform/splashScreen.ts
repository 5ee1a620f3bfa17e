import * as SplashScreen from 'expo-splash-screen';
import { Platform } from 'react-native';

const ANDROID_12 = 31;

export function hideSplashScreen(): void {
  // If the user has left the app while it was starting, the splash screen would stay on Android 12 and 13, unless its
  // options are set again. On older versions, setting them would show it a second time.
  if (Number(Platform.Version) >= ANDROID_12) SplashScreen.setOptions({ duration: 400 });
  SplashScreen.hide();
}
