import { LeadScoreSettings } from '@/features/leadScoreSettings/LeadScoreSettings';
import { stackRoute } from '@/shell/navigation/featureRoutes';

export default stackRoute('lead-score-settings', LeadScoreSettings);
