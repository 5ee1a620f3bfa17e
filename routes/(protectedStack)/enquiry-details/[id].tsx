import { EnquiryDetails } from '@/features/enquiryDetails/EnquiryDetails';
import { stackRoute } from '@/shell/navigation/featureRoutes';

export default stackRoute('enquiry-details/[id]', EnquiryDetails);
