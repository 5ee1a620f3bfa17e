import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const DefineTargetsStack = stackRoute(
  'define-targets',
  lazyScreen('DefineTargetsScreen', () => import('@/features/targets/screens')),
);
export default DefineTargetsStack;
