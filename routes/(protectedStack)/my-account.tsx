import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const MyAccountStack = stackRoute(
  'my-account',
  lateScreen('MyAccount', () => import('@/shell/account/MyAccount')),
);
export default MyAccountStack;
