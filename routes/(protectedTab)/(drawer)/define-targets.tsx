import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const DefineTargetsDrawer = drawerRoute(
  'define-targets',
  lazyScreen('DefineTargetsScreen', () => import('@/features/targets/screens')),
);
export default DefineTargetsDrawer;
