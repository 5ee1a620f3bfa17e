import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const EmiCalculatorDrawer = drawerRoute(
  'emi-calculator',
  lateScreen('EmiCalculatorOfMarket', () => import('@/features/emi/EmiCalculatorOfMarket')),
);
export default EmiCalculatorDrawer;
