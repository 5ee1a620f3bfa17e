import { HighFivesOfMarket } from '@/features/highFives/HighFivesOfMarket';
import { stackRoute } from '@/shell/navigation/featureRoutes';

const HighFivesStack = stackRoute('high-fives', HighFivesOfMarket);
export default HighFivesStack;
