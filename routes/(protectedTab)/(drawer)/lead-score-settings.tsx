import { LeadScoreSettings } from '@/features/leadScoreSettings/LeadScoreSettings';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

const LeadScoreSettingsDrawer = drawerRoute('lead-score-settings', LeadScoreSettings);
export default LeadScoreSettingsDrawer;
