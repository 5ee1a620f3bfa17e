import { Tabs, useNavigation, useRoute } from 'expo-router';
import { DrawerActions } from 'expo-router/react-navigation';
import { useEffect } from 'react';
import { isWeb } from '@/core/settings/build';
import { tabHistory } from '@/platform/backKey';
import { TabBar } from './TabBar';

/**
 * The navigator of the tabs. The web build has no tab bar, because its drawer is always open and contains the same
 * entries.
 */
export function TabLayout() {
  const navigation = useNavigation();
  const { params: target } = useRoute();
  // If another page has opened a tab, this route has parameters. Close the drawer then: it can still be open beneath
  // the other page, and would cover the tab.
  useEffect(() => {
    if (target) navigation.dispatch(DrawerActions.closeDrawer());
  }, [navigation, target]);

  return (
    <Tabs
      backBehavior={tabHistory}
      initialRouteName="dashboard"
      screenOptions={{ headerShown: false }}
      tabBar={props => !isWeb && <TabBar {...props} />}
    />
  );
}
