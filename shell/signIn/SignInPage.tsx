import { type PropsWithChildren } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { isOn } from '@/core/settings/remoteSettings';
import { keyboardOnDrag } from '@/platform/keyboardOnDrag';
import { ScrollViewWrapper } from '@/widgets/layout/ScrollViewWrapper';
import { lightColors } from '@/widgets/theme/theme';
import { useResponsiveLayout } from '@/widgets/theme/useResponsiveLayout';
import { Logo } from './Logo';
import { useKeyboardLift } from './useKeyboardLift';

/**
 * The layout of the sign-in screens. With a form, the logo is small and directly above it. Without a form, the logo
 * gets most of the page.
 */
export function SignInPage({ children }: PropsWithChildren) {
  const { details } = useResponsiveLayout();
  const lift = useKeyboardLift();
  const hasForm = isOn('BIOMETRIC_ENABLED');
  return (
    <ScrollViewWrapper
      useKeyboardAwareScrollView
      bounces={false}
      keyboardDismissMode={keyboardOnDrag}
      style={!details.isMobileNative && styles.wideGround}
      contentContainerStyle={styles.content}
    >
      <Animated.View style={[styles.page, !details.isMobileNative && styles.card, lift]}>
        <View style={hasForm ? styles.smallLogoArea : styles.largeLogoArea}>
          <Logo />
        </View>
        {children}
      </Animated.View>
    </ScrollViewWrapper>
  );
}

const styles = StyleSheet.create({
  wideGround: { backgroundColor: lightColors.background7 },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: 24 },
  page: { width: '100%', maxWidth: 480, paddingVertical: 24 },
  card: {
    borderRadius: 16,
    borderWidth: 1,
    borderColor: lightColors.lightGrey,
    backgroundColor: lightColors.background,
    boxShadow: '0 8px 32px rgba(0, 17, 81, 0.08)',
  },
  smallLogoArea: { alignItems: 'center', marginBottom: 24 },
  largeLogoArea: { alignItems: 'center', justifyContent: 'center', minHeight: 360 },
});
