import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const MyAccountDrawer = drawerRoute(
  'my-account',
  lazyScreen('MyAccount', () => import('@/shell/account/MyAccount')),
);
export default MyAccountDrawer;
