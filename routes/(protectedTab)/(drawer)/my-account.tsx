import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const MyAccountDrawer = drawerRoute(
  'my-account',
  lateScreen('MyAccount', () => import('@/shell/account/MyAccount')),
);
export default MyAccountDrawer;
