import { RosterScreen } from '@/features/leads/roster/RosterScreen';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

const DailyRoasterDrawer = drawerRoute('daily-roaster', RosterScreen);
export default DailyRoasterDrawer;
