type NavigationState = { index?: number; routes: Route[] };
type Route = { name: string; params?: object; state?: Partial<NavigationState> };

/** Returns the route that is currently shown. Routes can be nested, so this is the innermost one. */
function getActiveRoute({ routes = [], index }: Partial<NavigationState>): Route | undefined {
  const route = routes[index ?? routes.length - 1];
  return (route?.state && getActiveRoute(route.state)) ?? route;
}

export const getActiveRouteName = (navigationState: NavigationState | undefined): string | undefined =>
  navigationState && getActiveRoute(navigationState)?.name;

/** Tells whether two navigation states show the same page. */
export function isSamePage(one: Partial<NavigationState>, other: Partial<NavigationState>): boolean {
  const [page, otherPage] = [one, other].map(state => {
    const { name, params = {} } = getActiveRoute(state) ?? {};
    return JSON.stringify([name, Object.entries(params).sort()]);
  });
  return page === otherPage;
}
