import { LeadScoreSettings } from '@/features/leadScoreSettings/LeadScoreSettings';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

export default drawerRoute('lead-score-settings', LeadScoreSettings);
