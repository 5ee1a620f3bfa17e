import { Tabs, useNavigation, useRoute } from 'expo-router';
import { DrawerActions } from 'expo-router/react-navigation';
import { useEffect } from 'react';
import { isWeb } from '@/core/settings/build';
import { tabHistory } from '@/platform/backKey';
import { TabBar } from './TabBar';

/** The screens over the tab bar. In the web build the drawer, always open there, has their entries instead. */
export function TabLayout() {
  const navigation = useNavigation();
  const { params: target } = useRoute();
  // Whoever led here from a page that the drawer had opened means the tab, not the drawer that is still open over it.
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
