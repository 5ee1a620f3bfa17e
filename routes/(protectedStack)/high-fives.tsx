import { HighFivesOfMarket } from '@/features/tools/highFives/HighFivesOfMarket';
import { stackRoute } from '@/shell/navigation/featureRoutes';

const HighFivesStack = stackRoute('high-fives', HighFivesOfMarket);
export default HighFivesStack;
