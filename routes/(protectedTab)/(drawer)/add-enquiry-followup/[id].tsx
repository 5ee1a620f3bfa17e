import { EnquiryAddFollowup } from '@/features/followups/enquiry/EnquiryAddFollowup';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

export default drawerRoute('add-enquiry-followup/[id]', EnquiryAddFollowup);
