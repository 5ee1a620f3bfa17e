import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const EnquiryHistoryStack = stackRoute(
  'enquiry-history/[id]',
  lateScreen('EnquiryHistory', () => import('@/features/followups/screens')),
);
export default EnquiryHistoryStack;
