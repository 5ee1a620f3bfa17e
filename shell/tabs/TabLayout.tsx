import { Tabs } from 'expo-router';
import { isWeb } from '@/core/settings/build';
import { tabHistory } from '@/platform/backKey';
import { TabBar } from './TabBar';

/** The screens over the tab bar. In the web build the drawer, always open there, has their entries instead. */
export const TabLayout = () => (
  <Tabs
    backBehavior={tabHistory}
    initialRouteName="dashboard"
    screenOptions={{ headerShown: false }}
    tabBar={props => !isWeb && <TabBar {...props} />}
  />
);
