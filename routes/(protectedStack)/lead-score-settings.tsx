import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const LeadScoreSettingsStack = stackRoute(
  'lead-score-settings',
  lazyScreen('LeadScoreSettings', () => import('@/features/leadScoreSettings/LeadScoreSettings')),
);
export default LeadScoreSettingsStack;
