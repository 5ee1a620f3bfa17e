import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const HighFivesStack = stackRoute(
  'high-fives',
  lateScreen('HighFivesOfMarket', () => import('@/features/highFives/HighFivesOfMarket')),
);
export default HighFivesStack;
