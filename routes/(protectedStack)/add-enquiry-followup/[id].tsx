import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const EnquiryAddFollowupStack = stackRoute(
  'add-enquiry-followup/[id]',
  lazyScreen('EnquiryAddFollowup', () => import('@/features/followups/screens')),
);
export default EnquiryAddFollowupStack;
