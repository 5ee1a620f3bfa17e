import { version } from '@/package.json';

export const versionName = version;
/** Only the builds of a shop are numbered. */
export const buildNumber = '1';
