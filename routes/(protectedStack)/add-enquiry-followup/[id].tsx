import { EnquiryAddFollowup } from '@/features/followups/enquiry/EnquiryAddFollowup';
import { stackRoute } from '@/shell/navigation/featureRoutes';

const EnquiryAddFollowupStack = stackRoute('add-enquiry-followup/[id]', EnquiryAddFollowup);
export default EnquiryAddFollowupStack;
