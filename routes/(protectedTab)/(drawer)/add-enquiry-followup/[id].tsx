import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const EnquiryAddFollowupDrawer = drawerRoute(
  'add-enquiry-followup/[id]',
  lateScreen('EnquiryAddFollowup', () => import('@/features/followups/screens')),
);
export default EnquiryAddFollowupDrawer;
