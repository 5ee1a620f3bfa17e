import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const DefineTargetsStack = stackRoute(
  'define-targets',
  lateScreen('DefineTargetsScreen', () => import('@/features/targets/screens')),
);
export default DefineTargetsStack;
