import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const TestDriveDeclarationStack = stackRoute(
  'testdrive-form/[id]',
  lazyScreen('TestDriveDeclarationForm', () => import('@/features/followups/screens')),
);
export default TestDriveDeclarationStack;
