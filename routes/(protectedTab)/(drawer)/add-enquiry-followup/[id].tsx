import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const EnquiryAddFollowupDrawer = drawerRoute(
  'add-enquiry-followup/[id]',
  lazyScreen('EnquiryAddFollowup', () => import('@/features/followups/screens')),
);
export default EnquiryAddFollowupDrawer;
