import { EnquiryDetails } from '@/features/enquiryDetails/EnquiryDetails';
import { stackRoute } from '@/shell/navigation/featureRoutes';

const EnquiryDetailsStack = stackRoute('enquiry-details/[id]', EnquiryDetails);
export default EnquiryDetailsStack;
