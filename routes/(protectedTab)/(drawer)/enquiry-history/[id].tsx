import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const EnquiryHistoryDrawer = drawerRoute(
  'enquiry-history/[id]',
  lazyScreen('EnquiryHistory', () => import('@/features/followups/screens')),
);
export default EnquiryHistoryDrawer;
