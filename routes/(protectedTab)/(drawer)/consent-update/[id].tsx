import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const ConsentUpdateDrawer = drawerRoute(
  'consent-update/[id]',
  lateScreen('ConsentUpdate', () => import('@/features/enquiry/screens')),
);
export default ConsentUpdateDrawer;
