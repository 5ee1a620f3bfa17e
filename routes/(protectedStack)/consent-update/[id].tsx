import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const ConsentUpdateStack = stackRoute(
  'consent-update/[id]',
  lazyScreen('ConsentUpdate', () => import('@/features/enquiry/screens')),
);
export default ConsentUpdateStack;
