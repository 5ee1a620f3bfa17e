import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const EmiCalculatorStack = stackRoute(
  'emi-calculator',
  lateScreen('EmiCalculatorOfMarket', () => import('@/features/emi/EmiCalculatorOfMarket')),
);
export default EmiCalculatorStack;
