import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const LeadScoreSettingsStack = stackRoute(
  'lead-score-settings',
  lateScreen('LeadScoreSettings', () => import('@/features/leadScoreSettings/LeadScoreSettings')),
);
export default LeadScoreSettingsStack;
