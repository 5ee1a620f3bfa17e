import { EmiCalculatorOfMarket } from '@/features/emi/EmiCalculatorOfMarket';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

const EmiCalculatorDrawer = drawerRoute('emi-calculator', EmiCalculatorOfMarket);
export default EmiCalculatorDrawer;
