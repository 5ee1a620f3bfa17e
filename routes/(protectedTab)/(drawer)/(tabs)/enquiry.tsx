import { Enquiry } from '@/features/leads/enquiryList/Enquiry';
import { tabRoute } from '@/shell/navigation/featureRoutes';

export default tabRoute(Enquiry);
