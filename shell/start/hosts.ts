// What lies over the routes. A browser gets it as one script.
export { OTAUpdate } from '@/shell/updates/OTAUpdate';
export { AppToasts } from './AppToasts';
export { GlobalDialogs } from './GlobalDialogs';
