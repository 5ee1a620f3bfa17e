import { configureReanimatedLogger, ReanimatedLogLevel } from 'react-native-reanimated';

// The navigators around the pages for signed-in users. They are exported together, so that a browser loads them as one
// script.
export { DrawerStack } from '@/shell/drawer/DrawerStack';
export { TabLayout } from '@/shell/tabs/TabLayout';
export { ProtectedStack } from './ProtectedStack';
export { ProtectedTab } from './ProtectedTab';

configureReanimatedLogger({ level: ReanimatedLogLevel.warn, strict: false });
