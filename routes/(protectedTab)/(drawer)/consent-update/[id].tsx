import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const ConsentUpdateDrawer = drawerRoute(
  'consent-update/[id]',
  lazyScreen('ConsentUpdate', () => import('@/features/enquiry/screens')),
);
export default ConsentUpdateDrawer;
