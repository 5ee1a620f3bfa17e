import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const EnquiryHistoryStack = stackRoute(
  'enquiry-history/[id]',
  lazyScreen('EnquiryHistory', () => import('@/features/followups/screens')),
);
export default EnquiryHistoryStack;
