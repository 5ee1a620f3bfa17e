import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const EmiCalculatorStack = stackRoute(
  'emi-calculator',
  lazyScreen('EmiCalculatorOfMarket', () => import('@/features/emi/EmiCalculatorOfMarket')),
);
export default EmiCalculatorStack;
