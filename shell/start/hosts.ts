// The components that are shown above all pages. This file exports them all, so that a browser loads them as a single
// script.
export { OTAUpdate } from '@/shell/updates/OTAUpdate';
export { AppToasts } from './AppToasts';
export { GlobalDialogs } from './GlobalDialogs';
