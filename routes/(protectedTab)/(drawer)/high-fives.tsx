import { HighFivesOfMarket } from '@/features/highFives/HighFivesOfMarket';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

export default drawerRoute('high-fives', HighFivesOfMarket);
