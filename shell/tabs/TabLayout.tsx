import { Tabs, useNavigation, useRoute } from 'expo-router';
import { DrawerActions } from 'expo-router/react-navigation';
import { useEffect } from 'react';
import { isWeb } from '@/core/settings/build';
import { tabHistory } from '@/platform/backKey';
import { TabBar } from './TabBar';

/**
 * The screens with the tab bar. The web build has no tab bar, because its drawer is always open and has the same
 * entries.
 */
export function TabLayout() {
  const navigation = useNavigation();
  const { params: target } = useRoute();
  // When a page that was opened from the drawer leads to a tab, close the drawer: it is still open and would cover the
  // tab.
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
