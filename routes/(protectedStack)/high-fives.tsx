import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const HighFivesStack = stackRoute(
  'high-fives',
  lazyScreen('HighFivesOfMarket', () => import('@/features/highFives/HighFivesOfMarket')),
);
export default HighFivesStack;
