import { type ComponentType, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useNetworkReturn } from '@/core/screen/useNetworkReturn';
import { t } from '@/i18n/i18n';
import { announceScreen } from '@/platform/screenScripts';
import { formatError } from '@/services/serviceResult';
import { NoRows } from '@/widgets/list/NoRows';
import { LoadingWrapper } from '@/widgets/states/LoadingWrapper';
import { lightColors } from '@/widgets/theme/theme';

type Screens<Name extends string> = Record<Name, ComponentType>;

/** What an `import()` gives: the bundler also tells at once what is already there. */
type Import<Module> = Promise<Module> & { _result?: Module | Promise<Module> };

/**
 * One screen of a feature, whose script a browser gets when the feature is first needed. What is there shows at once;
 * React's own `lazy` may leave the page empty for a third of a second.
 */
export function lateScreen<Name extends string>(
  name: Name,
  load: () => Import<Screens<Name>>,
): ComponentType {
  announceScreen(async () => (await load())[name]);
  return function LateScreen() {
    const [underWay, setUnderWay] = useState(load);
    const [screens, setScreens] = useState(() =>
      underWay._result instanceof Promise ? undefined : underWay._result,
    );
    const [hasFailed, setHasFailed] = useState(false);
    useEffect(() => {
      underWay.then(setScreens, (fault: unknown) => {
        console.warn('A screen could not be loaded:', formatError(fault));
        setHasFailed(true);
      });
    }, [underWay]);

    function tryAgain() {
      setHasFailed(false);
      setUnderWay(load());
    }
    useNetworkReturn(() => hasFailed && tryAgain());

    // In its own place only: the rest of the app goes on, and so does what is open under it.
    if (hasFailed)
      return <NoRows failure={t('noInternet.placeholders.connectToInternet')} onRetry={tryAgain} />;
    if (!screens) return <ScreenToCome />;
    const Screen: ComponentType = screens[name];
    return <Screen />;
  };
}

const ScreenToCome = () => (
  <LoadingWrapper loading>
    <View style={styles.page} />
  </LoadingWrapper>
);

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: lightColors.background } });
