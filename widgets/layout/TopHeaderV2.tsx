import { useRouter } from 'expo-router';
import { type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { goBack } from '@/core/screen/goBack';
import { getHeaderName } from '@/core/screen/headerNames';
import { useFeatureDisabled } from '@/core/settings/featureGates';
import { reloadNotificationList } from '@/core/store/app';
import { useAppDispatch, useAppSelector } from '@/core/store/store';
import { formatNotificationCount } from '@/core/values/numbers';
import { t } from '@/i18n/i18n';
import { Divider } from '@/widgets/theme/Divider';
import { ExpoIcons } from '@/widgets/theme/ExpoIcons';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { Pressable } from '@/widgets/theme/Pressable';
import { SvgIcon } from '@/widgets/theme/SvgIcon';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { corner, space } from '@/widgets/theme/tokens';

type TopHeaderV2Props = {
  showBackButton?: boolean;
  /** Whether to show a welcome with the user's name. */
  showGreetings?: boolean;
  showPageTitle?: boolean;
  /** Name of the route whose title is shown, without its route group, for example "notification". */
  routeName?: string;
  customTitle?: string;
  /** Called by the back button. By default, the button goes back. */
  customOnPressBackButton?: () => void;
  showNotificationButton?: boolean;
  /** Shown at the right end of the header, for example a save button. */
  rightAction?: ReactNode;
  showDivider?: boolean;
  customContainerStyle?: StyleProp<ViewStyle>;
  backTestID?: string;
  titleTestID?: string;
};

export function TopHeaderV2({
  showBackButton = false,
  showGreetings = false,
  showPageTitle = false,
  routeName = '',
  customTitle = '',
  customOnPressBackButton,
  showNotificationButton = false,
  rightAction,
  showDivider = false,
  customContainerStyle,
  backTestID = 'back-button',
  titleTestID,
}: TopHeaderV2Props) {
  const fullName = useAppSelector(state => state.auth.userDetails.fullName);
  return (
    <>
      <View style={[globalStyles.flexRowAlignCenterJustifyBetween, styles.row, customContainerStyle]}>
        <View style={[globalStyles.flexRowAlignCenter, styles.left]}>
          {showBackButton && (
            <SvgIcon
              accessibilityLabel={t('common.actions.back')}
              color={lightColors.blackOlive}
              hitSlop={10}
              icon="BackArrow"
              onPress={customOnPressBackButton ?? goBack}
              testID={backTestID}
            />
          )}
          {showGreetings && (
            <View style={styles.greeting} testID="dashboard-greeting">
              <Text>{t('dashboard.headings.welcomeBack')}</Text>
              <Text numberOfLines={2} weight="bold">
                {fullName}
              </Text>
            </View>
          )}
          {showPageTitle && routeName !== '' && (
            <PageTitle testID={titleTestID} text={getHeaderName(routeName)} />
          )}
          {customTitle !== '' && <PageTitle testID={titleTestID} text={customTitle} />}
        </View>
        {rightAction}
        {showNotificationButton && <NotificationBell />}
      </View>
      {showDivider && <Divider style={{ marginVertical: 0 }} />}
    </>
  );
}

const PageTitle = ({ text, testID = 'page-title' }: { text: string; testID?: string }) => (
  <Text accessibilityRole="header" style={globalStyles.textShrink} testID={testID} variant="h3" weight="bold">
    {text}
  </Text>
);

function NotificationBell() {
  const router = useRouter();
  const dispatch = useAppDispatch();
  const unread = useAppSelector(state => state.app.totalUnReadNotificationCount);
  const isLocked = useFeatureDisabled('DASHBOARD-HEADER-NOTIFICATION-BELL');

  function openNotifications() {
    dispatch(reloadNotificationList());
    router.push('/(protectedStack)/notification');
  }

  return (
    <Pressable
      accessibilityLabel={t('common.topheaders.notifications')}
      disabled={isLocked}
      hitSlop={5}
      onPress={openNotifications}
      style={{ opacity: isLocked ? 0.5 : 1 }}
      testID="notification-button"
    >
      <ExpoIcons iconName="notifications-outline" iconSize={26} iconType="Ionicons" />
      {Number(unread) > 0 && (
        <View style={styles.count}>
          <Text adjustsFontSizeToFit color={lightColors.white} fontSize={12} numberOfLines={1} weight="bold">
            {formatNotificationCount(unread)}
          </Text>
        </View>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    gap: space.md,
    paddingHorizontal: space.lg,
    paddingVertical: space.md,
    backgroundColor: lightColors.background,
  },
  left: { flex: 1, gap: space.md },
  greeting: { flexShrink: 1, gap: 3 },
  count: {
    position: 'absolute',
    top: -7,
    right: -7,
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 2,
    borderRadius: corner.md,
    backgroundColor: lightColors.red,
  },
});
