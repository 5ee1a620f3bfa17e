import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const LeadScoreSettingsDrawer = drawerRoute(
  'lead-score-settings',
  lazyScreen('LeadScoreSettings', () => import('@/features/leadScoreSettings/LeadScoreSettings')),
);
export default LeadScoreSettingsDrawer;
