type NavigationState = { index?: number; routes: { name: string; state?: NavigationState }[] };

/** The name of the route on the screen, however deep it lies. */
export function getActiveRouteName(navigationState: NavigationState | undefined): string | undefined {
  if (!navigationState) return undefined;
  const route = navigationState.routes[navigationState.index ?? navigationState.routes.length - 1];
  return getActiveRouteName(route?.state) ?? route?.name;
}
