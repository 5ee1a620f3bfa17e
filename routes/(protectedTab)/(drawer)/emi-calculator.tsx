import { EmiCalculatorOfMarket } from '@/features/emi/EmiCalculatorOfMarket';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

export default drawerRoute('emi-calculator', EmiCalculatorOfMarket);
