import { EmiCalculatorOfMarket } from '@/features/emi/EmiCalculatorOfMarket';
import { stackRoute } from '@/shell/navigation/featureRoutes';

const EmiCalculatorStack = stackRoute('emi-calculator', EmiCalculatorOfMarket);
export default EmiCalculatorStack;
