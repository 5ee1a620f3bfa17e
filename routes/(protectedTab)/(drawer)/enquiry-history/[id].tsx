import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const EnquiryHistoryDrawer = drawerRoute(
  'enquiry-history/[id]',
  lateScreen('EnquiryHistory', () => import('@/features/followups/screens')),
);
export default EnquiryHistoryDrawer;
