import { EmiCalculatorOfMarket } from '@/features/emi/EmiCalculatorOfMarket';
import { stackRoute } from '@/shell/navigation/featureRoutes';

export default stackRoute('emi-calculator', EmiCalculatorOfMarket);
