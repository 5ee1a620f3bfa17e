import { HighFivesOfMarket } from '@/features/highFives/HighFivesOfMarket';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

const HighFivesDrawer = drawerRoute('high-fives', HighFivesOfMarket);
export default HighFivesDrawer;
