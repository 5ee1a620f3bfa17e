import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const LeadScoreSettingsDrawer = drawerRoute(
  'lead-score-settings',
  lateScreen('LeadScoreSettings', () => import('@/features/leadScoreSettings/LeadScoreSettings')),
);
export default LeadScoreSettingsDrawer;
