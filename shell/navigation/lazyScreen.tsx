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
 * Creates a screen whose script a browser loads only when the feature is first needed. A script that is already loaded
 * shows at once, while React's own `lazy` may leave the page empty for a third of a second.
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
    // Show the error only in place of this screen: the rest of the app still works, and so does whatever is open
    // beneath.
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
