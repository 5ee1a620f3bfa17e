import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const DefineTargetsDrawer = drawerRoute(
  'define-targets',
  lateScreen('DefineTargetsScreen', () => import('@/features/targets/screens')),
);
export default DefineTargetsDrawer;
