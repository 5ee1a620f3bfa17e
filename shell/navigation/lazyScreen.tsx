import { type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { useNetworkReturn } from '@/core/screen/useNetworkReturn';
import { t } from '@/i18n/i18n';
import { useTexts } from '@/i18n/useTexts';
import { announceScreen } from '@/platform/screenScripts';
import { NoRows } from '@/widgets/list/NoRows';
import { LoadingWrapper } from '@/widgets/states/LoadingWrapper';
import { lightColors } from '@/widgets/theme/theme';
import { type Import, useLazyScript } from './useLazyScript';

type Screens<Name extends string> = Record<Name, ComponentType>;

/**
 * Creates a screen whose script a browser loads separately: in advance with `loadScreenScripts`, or when the screen is
 * opened. Used instead of React's `lazy`, which can leave the page empty for a third of a second even if the script is
 * already loaded.
 */
export function lazyScreen<Name extends string>(
  name: Name,
  load: () => Import<Screens<Name>>,
): ComponentType {
  announceScreen(async () => (await load())[name]);
  return function LazyScreen() {
    const { script, hasFailed, loadAgain } = useLazyScript(load);
    useTexts();
    useNetworkReturn(() => hasFailed && loadAgain());
    // Show the error only within this screen, because the rest of the app still works.
    if (hasFailed) {
      return (
        <View style={[styles.page, styles.centred]}>
          <NoRows failure={t('noInternet.placeholders.connectToInternet')} onRetry={loadAgain} />
        </View>
      );
    }
    if (!script) return <ScreenToCome />;
    const Screen: ComponentType = script[name];
    return <Screen />;
  };
}

const ScreenToCome = () => (
  <LoadingWrapper loading>
    <View style={styles.page} />
  </LoadingWrapper>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: lightColors.background },
  centred: { justifyContent: 'center' },
});
