import { EnquiryAddFollowup } from '@/features/followups/enquiry/EnquiryAddFollowup';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

const EnquiryAddFollowupDrawer = drawerRoute('add-enquiry-followup/[id]', EnquiryAddFollowup);
export default EnquiryAddFollowupDrawer;
