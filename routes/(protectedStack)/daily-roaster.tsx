import { RosterScreen } from '@/features/leads/roster/RosterScreen';
import { stackRoute } from '@/shell/navigation/featureRoutes';

const DailyRoasterStack = stackRoute('daily-roaster', RosterScreen);
export default DailyRoasterStack;
