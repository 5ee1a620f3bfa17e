import { HighFivesOfMarket } from '@/features/highFives/HighFivesOfMarket';
import { stackRoute } from '@/shell/navigation/featureRoutes';

export default stackRoute('high-fives', HighFivesOfMarket);
