import { Redirect, useLocalSearchParams } from 'expo-router';
import { type ComponentType } from 'react';
import { isWeb } from '@/core/settings/build';
import { type SwitchKey } from '@/core/settings/switchKeys';
import { useAppSelector } from '@/core/store/store';
import { useTexts } from '@/i18n/useTexts';
import { TopHeaderV2 } from '@/widgets/layout/TopHeaderV2';
import { ModuleRestrictWrapper } from '@/widgets/restricted/ModuleRestrictWrapper';
import { type FeaturePath, hasBothRoutes, hasOwnHeader, RouteTable, type SharedPath } from './routeTable';

type FeatureScreenProps = { path: FeaturePath; gate?: SwitchKey; screen: ComponentType };

/**
 * Shows a feature's screen, and resets it when its parameters or the outlet change. The drawer navigator keeps screens
 * open, so the data of one customer or outlet would otherwise be shown for the next one.
 */
function FeatureScreen({ path, gate, screen: Screen }: FeatureScreenProps) {
  useTexts();
  const params = useLocalSearchParams();
  const outletId = useAppSelector(({ auth }) => auth.currentOutlet?._id);
  const startsWith = [params, !RouteTable[path].isForAllOutlets && outletId];
  const screen = <Screen key={JSON.stringify(startsWith)} />;
  return gate ? <ModuleRestrictWrapper featureName={gate}>{screen}</ModuleRestrictWrapper> : screen;
}

type Params = { id: string };

/**
 * A link to a feature's page in the drawer navigator. A union with one member for each path, because the router's types
 * require a single path in each link.
 */
type FrameLink<Path extends SharedPath> = {
  [Each in Path]: { pathname: `/(protectedTab)/(drawer)/${Each}`; params: Params };
}[Path];

const frameLink = <Path extends SharedPath>(path: Path, params: Params): FrameLink<Path> => ({
  pathname: `/(protectedTab)/(drawer)/${path}`,
  params,
});

/**
 * Creates the full-screen route of a feature. In the web build, it redirects to the feature's route in the drawer
 * navigator, so that the drawer stays visible.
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
 * Creates a feature's route in the drawer navigator. The phone build normally uses the full-screen route, but a link
 * can open this one, and so can a browser's "Forward" button after a reload. The drawer navigator has no header with a
 * back button, so in the phone build the screen gets one here.
 */
export function drawerRoute(path: FeaturePath, Screen: ComponentType) {
  const { gate } = RouteTable[path];
  const needsHeader = !isWeb && hasBothRoutes(path) && !hasOwnHeader(path);
  const screen = needsHeader ? withHeader(path, Screen) : Screen;
  return function DrawerRoute() {
    return <FeatureScreen gate={gate} path={path} screen={screen} />;
  };
}

/** Creates the route of a tab. */
export function tabRoute(Screen: ComponentType) {
  return function TabRoute() {
    useTexts();
    return <Screen />;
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
