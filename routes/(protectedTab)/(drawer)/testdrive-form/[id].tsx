import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const TestDriveDeclarationDrawer = drawerRoute(
  'testdrive-form/[id]',
  lateScreen('TestDriveDeclarationForm', () => import('@/features/followups/screens')),
);
export default TestDriveDeclarationDrawer;
