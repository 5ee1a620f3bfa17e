import { EnquiryDetails } from '@/features/enquiryDetails/EnquiryDetails';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

export default drawerRoute('enquiry-details/[id]', EnquiryDetails);
