import { Redirect, useLocalSearchParams } from 'expo-router';
import { type ComponentType } from 'react';
import { isWeb } from '@/core/settings/build';
import { ModuleRestrictWrapper } from '@/widgets/restricted/ModuleRestrictWrapper';
import { type FeaturePath, RouteTable } from './routeTable';

function behindGate(gate: (typeof RouteTable)[FeaturePath]['gate'], Screen: ComponentType) {
  if (!gate) return <Screen />;
  return (
    <ModuleRestrictWrapper featureName={gate}>
      <Screen />
    </ModuleRestrictWrapper>
  );
}

/** A feature's full-screen route. The web build, whose drawer is always open, shows the one in its frame instead. */
export function stackRoute(path: FeaturePath, Screen: ComponentType) {
  const { only, stackGate } = RouteTable[path];
  return function StackRoute() {
    const params = useLocalSearchParams();
    if (isWeb && !only) return <Redirect href={{ pathname: `/(protectedTab)/(drawer)/${path}`, params }} />;
    return behindGate(stackGate, Screen);
  };
}

/** A feature's route in the drawer's frame, behind its switch. */
export function drawerRoute(path: FeaturePath, Screen: ComponentType) {
  const { gate } = RouteTable[path];
  return function DrawerRoute() {
    return behindGate(gate, Screen);
  };
}
