import { router, type Tabs } from 'expo-router';
import { DrawerActions } from 'expo-router/react-navigation';
import { type ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { isAndroid } from '@/core/settings/build';
import { useAppSelector } from '@/core/store/store';
import { showOpenEnquiries, showPrebookings } from '@/features/leads/listHandOff';
import { useTexts } from '@/i18n/useTexts';
import { returnToForm } from '@/widgets/modals/usePreventBackNavigation';
import { Pressable } from '@/widgets/theme/Pressable';
import { lightColors } from '@/widgets/theme/theme';
import { CreateEnquiryIcon, TabBarIcon } from './TabBarIcon';
import { getTabs, isTabLocked, type TabEntry } from './tabEntries';

type TabBarProps = Parameters<NonNullable<ComponentProps<typeof Tabs>['tabBar']>>[0];

/** The app's tab bar. The router's own tab bar can't be used, because it would still open a locked tab. */
export function TabBar({ state, navigation }: TabBarProps) {
  useTexts();
  // Re-render when the number of overdue follow-ups changes, because it decides which tabs are locked.
  useAppSelector(({ dashboardScreen }) => dashboardScreen.dashboardData.enquiryFollowupDue);
  const shownTab = state.routes[state.index]?.name;

  function press(tab: TabEntry) {
    if (isTabLocked(tab)) return;
    if (tab.name === 'menu') return navigation.dispatch(DrawerActions.openDrawer());
    if (returnToForm()) return;
    if (tab.name === 'create-enquiry') return router.navigate('/(protectedStack)/create-enquiry');
    if (tab.name === 'enquiry') showOpenEnquiries();
    if (tab.name === 'prebooking') showPrebookings();
    // Tell the tab's list to scroll to its top.
    navigation.emit({
      type: 'tabPress',
      canPreventDefault: true,
      target: state.routes.find(({ name }) => name === tab.name)?.key,
    });
    if (router.canDismiss()) {
      // This tab bar belongs to a list that was opened above a full-screen page, and there is another tab bar beneath
      // that page. Return to the tab bar beneath and open the tab there, otherwise all tabs would exist twice.
      router.dismissAll();
      router.navigate(`/${tab.name}`);
    } else navigation.navigate(tab.name);
  }

  return (
    <View role="tablist" style={styles.bar}>
      {getTabs().map(tab => {
        const isShown = tab.name === shownTab;
        const isLocked = isTabLocked(tab);
        const color = isShown ? lightColors.primaryRed : lightColors.typographyLightGrey;
        return (
          <Pressable
            key={tab.name}
            accessibilityLabel={tab.title}
            accessibilityRole="tab"
            aria-disabled={isLocked}
            aria-selected={isShown}
            disabled={isLocked}
            onPress={() => press(tab)}
            style={styles.tab}
            testID={`tab-${tab.name}`}
          >
            {tab.name === 'create-enquiry' ? (
              <CreateEnquiryIcon icon={tab.icon} iconType={tab.iconType} />
            ) : (
              <TabBarIcon
                color={isLocked ? lightColors.grey9 : color}
                icon={tab.icon}
                iconType={tab.iconType}
                label={tab.title}
              />
            )}
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    height: isAndroid ? 65 : 80,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: lightColors.grey8,
    backgroundColor: lightColors.white,
  },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
