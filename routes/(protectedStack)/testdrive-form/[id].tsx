import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const TestDriveDeclarationStack = stackRoute(
  'testdrive-form/[id]',
  lateScreen('TestDriveDeclarationForm', () => import('@/features/followups/screens')),
);
export default TestDriveDeclarationStack;
