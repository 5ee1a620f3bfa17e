import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const MyAccountStack = stackRoute(
  'my-account',
  lazyScreen('MyAccount', () => import('@/shell/account/MyAccount')),
);
export default MyAccountStack;
