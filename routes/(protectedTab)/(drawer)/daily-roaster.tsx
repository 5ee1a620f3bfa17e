import { RosterScreen } from '@/features/leads/roster/RosterScreen';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

export default drawerRoute('daily-roaster', RosterScreen);
