import { version } from '@/package.json';

export const versionName = version;
/** A fixed value, because only builds for an app store have a number. */
export const buildNumber = '1';
