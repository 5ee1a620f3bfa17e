import { Redirect, useLocalSearchParams } from 'expo-router';
import { type ComponentType } from 'react';
import { isWeb } from '@/core/settings/build';
import { type SwitchKey } from '@/core/settings/switchKeys';
import { useAppSelector } from '@/core/store/store';
import { TopHeaderV2 } from '@/widgets/layout/TopHeaderV2';
import { ModuleRestrictWrapper } from '@/widgets/restricted/ModuleRestrictWrapper';
import { type FeaturePath, hasBothRoutes, hasOwnHeader, RouteTable, type SharedPath } from './routeTable';

type FeatureScreenProps = { path: FeaturePath; gate?: SwitchKey; screen: ComponentType };

/**
 * Resets a screen when its parameters or the outlet change. The drawer navigator keeps screens open, so otherwise the
 * data of one customer or outlet would be shown under the name of the next one.
 */
function FeatureScreen({ path, gate, screen: Screen }: FeatureScreenProps) {
  const params = useLocalSearchParams();
  const outletId = useAppSelector(({ auth }) => auth.currentOutlet?._id);
  const startsWith = [params, !RouteTable[path].isForAllOutlets && outletId];
  const screen = <Screen key={JSON.stringify(startsWith)} />;
  return gate ? <ModuleRestrictWrapper featureName={gate}>{screen}</ModuleRestrictWrapper> : screen;
}

type Params = { id: string };

/** One link type for each path, so that the compiler checks the path and its parameters together. */
type FrameLink<Path extends SharedPath> = {
  [Each in Path]: { pathname: `/(protectedTab)/(drawer)/${Each}`; params: Params };
}[Path];

const frameLink = <Path extends SharedPath>(path: Path, params: Params): FrameLink<Path> => ({
  pathname: `/(protectedTab)/(drawer)/${path}`,
  params,
});

/**
 * Creates a feature's full-screen route. The web build, whose drawer is always open, redirects to the feature's route
 * in the drawer navigator.
 */
export function stackRoute(path: FeaturePath, Screen: ComponentType) {
  const { stackGate } = RouteTable[path];
  return function StackRoute() {
    const params = useLocalSearchParams<Params>();
    if (isWeb && hasBothRoutes(path)) return <Redirect href={frameLink(path, params)} />;
    return <FeatureScreen gate={stackGate} path={path} screen={Screen} />;
  };
}

/**
 * Creates a feature's route in the drawer navigator, which the feature's switch can turn off. On phones, features
 * normally open full-screen, but a link or a browser's Forward after a reload can lead to this route. The drawer
 * navigator has no back button, so the screen then gets its own header.
 */
export function drawerRoute(path: FeaturePath, Screen: ComponentType) {
  const { gate } = RouteTable[path];
  const needsHeader = !isWeb && hasBothRoutes(path) && !hasOwnHeader(path);
  const screen = needsHeader ? withHeader(path, Screen) : Screen;
  return function DrawerRoute() {
    return <FeatureScreen gate={gate} path={path} screen={screen} />;
  };
}

function withHeader(path: FeaturePath, Screen: ComponentType) {
  return function ScreenUnderHeader() {
    return (
      <>
        <TopHeaderV2 routeName={path} showBackButton showPageTitle />
        <Screen />
      </>
    );
  };
}
