import { isAndroid, isWeb } from '@/core/settings/build';
import { getValueFromGrowthBook } from '@/core/settings/remoteSettings';
import { versionName } from '@/platform/appVersion';

const numbersOf = (version: string) => version.split('.').map(part => Number(part) || 0);

/** Compares two version numbers such as "4.20.1" part by part. Missing parts count as 0. */
export function isOlder(version: string, required: string): boolean {
  const own = numbersOf(version);
  const wanted = numbersOf(required);
  for (let place = 0; place < Math.max(own.length, wanted.length); place++) {
    const difference = (wanted[place] ?? 0) - (own[place] ?? 0);
    if (difference !== 0) return difference > 0;
  }
  return false;
}

/** Tells whether this version of the app is older than the version that the feature flags require. */
export function checkForceUpdate(): boolean {
  if (isWeb) return false;
  const { ANDROID_CURRENT_VERSION, IOS_CURRENT_VERSION } = getValueFromGrowthBook('APP_UPDATE');
  const required = isAndroid ? ANDROID_CURRENT_VERSION : IOS_CURRENT_VERSION;
  if (typeof required === 'string') return isOlder(versionName, required);
  console.warn('The setting APP_UPDATE names no version for this platform');
  return false;
}
