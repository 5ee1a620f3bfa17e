import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const UnrecordedDriveStack = stackRoute(
  'add-test-drive-followup',
  lazyScreen('UnrecordedDrive', () => import('@/features/followups/screens')),
);
export default UnrecordedDriveStack;
