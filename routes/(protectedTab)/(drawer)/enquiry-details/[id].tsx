import { EnquiryDetails } from '@/features/enquiryDetails/EnquiryDetails';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

const EnquiryDetailsDrawer = drawerRoute('enquiry-details/[id]', EnquiryDetails);
export default EnquiryDetailsDrawer;
