import { type ComponentType, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { announceScreen } from '@/platform/screenScripts';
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
    const [underWay] = useState(load);
    const [screens, setScreens] = useState(() =>
      underWay._result instanceof Promise ? undefined : underWay._result,
    );
    const [fault, setFault] = useState<unknown>();
    useEffect(() => {
      underWay.then(setScreens, setFault);
    }, [underWay]);

    if (fault) throw fault;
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
