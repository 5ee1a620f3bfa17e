import { RosterScreen } from '@/features/leads/roster/RosterScreen';
import { stackRoute } from '@/shell/navigation/featureRoutes';

export default stackRoute('daily-roaster', RosterScreen);
