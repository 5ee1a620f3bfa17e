// The components that are shown above the routes. They are exported together, so that a browser loads them as one
// script.
export { OTAUpdate } from '@/shell/updates/OTAUpdate';
export { AppToasts } from './AppToasts';
export { GlobalDialogs } from './GlobalDialogs';
