import { configureReanimatedLogger, ReanimatedLogLevel } from 'react-native-reanimated';

// The navigators for signed-in users. This file exports them all, so that a browser loads them as a single script.
export { DrawerStack } from '@/shell/drawer/DrawerStack';
export { TabLayout } from '@/shell/tabs/TabLayout';
export { ProtectedStack } from './ProtectedStack';
export { ProtectedTab } from './ProtectedTab';

configureReanimatedLogger({ level: ReanimatedLogLevel.warn, strict: false });
