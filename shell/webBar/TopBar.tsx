import { usePathname } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { openLogoutModal } from '@/core/store/modal';
import { useAppDispatch, useAppSelector } from '@/core/store/store';
import { t } from '@/i18n/i18n';
import { Pressable } from '@/widgets/theme/Pressable';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { KarvonLogo } from './KarvonLogo';

/** The bar at the top of the web build. It is shown on all pages for signed-in users. */
export function TopBar() {
  const dispatch = useAppDispatch();
  const path = usePathname();
  const { fullName, designation } = useAppSelector(({ auth }) => auth.userDetails);
  if (!fullName || path === '/' || path === '/sign-in') return null;
  return (
    <View role="banner" style={styles.bar}>
      <KarvonLogo />
      <View style={styles.right}>
        <View>
          <Text weight="bold">{fullName}</Text>
          <Text variant="h5" weight="bold">
            {designation}
          </Text>
        </View>
        <Pressable
          accessibilityLabel={t('common.topheaders.logout')}
          onPress={() => dispatch(openLogoutModal())}
          style={styles.button}
          testID="top-bar-logout"
        >
          <IconLogout />
        </Pressable>
      </View>
    </View>
  );
}

const IconLogout = () => (
  <Svg height={24} viewBox="0 0 24 24" width={24}>
    <Path
      d="M14 4H5v16h9M10 12h10M16.5 8.5L20 12l-3.5 3.5"
      fill="none"
      stroke={lightColors.typography}
      strokeLinecap="round"
      strokeLinejoin="round"
      strokeWidth={1.7}
    />
  </Svg>
);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 20,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderBottomColor: lightColors.lightGrey,
    backgroundColor: lightColors.background,
  },
  right: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  button: { padding: 10 },
});
