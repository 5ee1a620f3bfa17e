import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const ConsentUpdateStack = stackRoute(
  'consent-update/[id]',
  lateScreen('ConsentUpdate', () => import('@/features/enquiry/screens')),
);
export default ConsentUpdateStack;
