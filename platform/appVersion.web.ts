import { version } from '@/package.json';

export const versionName = version;
/** Only builds for an app store are numbered. */
export const buildNumber = '1';
