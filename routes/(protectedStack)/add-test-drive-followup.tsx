import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const UnrecordedDriveStack = stackRoute(
  'add-test-drive-followup',
  lateScreen('UnrecordedDrive', () => import('@/features/followups/screens')),
);
export default UnrecordedDriveStack;
