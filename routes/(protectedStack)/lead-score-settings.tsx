import { LeadScoreSettings } from '@/features/leadScoreSettings/LeadScoreSettings';
import { stackRoute } from '@/shell/navigation/featureRoutes';

const LeadScoreSettingsStack = stackRoute('lead-score-settings', LeadScoreSettings);
export default LeadScoreSettingsStack;
