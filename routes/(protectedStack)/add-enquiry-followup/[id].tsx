import { EnquiryAddFollowup } from '@/features/followups/enquiry/EnquiryAddFollowup';
import { stackRoute } from '@/shell/navigation/featureRoutes';

export default stackRoute('add-enquiry-followup/[id]', EnquiryAddFollowup);
