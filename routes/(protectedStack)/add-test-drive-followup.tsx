import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const TestDriveFollowupStack = stackRoute(
  'add-test-drive-followup',
  lateScreen('TestDriveFollowup', () => import('@/features/followups/screens')),
);
export default TestDriveFollowupStack;
