import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const EnquiryAddFollowupStack = stackRoute(
  'add-enquiry-followup/[id]',
  lateScreen('EnquiryAddFollowup', () => import('@/features/followups/screens')),
);
export default EnquiryAddFollowupStack;
