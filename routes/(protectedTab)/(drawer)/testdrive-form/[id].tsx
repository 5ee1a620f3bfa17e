import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const TestDriveDeclarationDrawer = drawerRoute(
  'testdrive-form/[id]',
  lazyScreen('TestDriveDeclarationForm', () => import('@/features/followups/screens')),
);
export default TestDriveDeclarationDrawer;
