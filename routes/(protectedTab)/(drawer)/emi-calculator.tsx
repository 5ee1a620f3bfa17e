import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const EmiCalculatorDrawer = drawerRoute(
  'emi-calculator',
  lazyScreen('EmiCalculatorOfMarket', () => import('@/features/emi/EmiCalculatorOfMarket')),
);
export default EmiCalculatorDrawer;
