import { CreateEnquiry } from '@/features/enquiry/wizard/CreateEnquiry';
import { stackRoute } from '@/shell/navigation/featureRoutes';

export default stackRoute('create-enquiry', CreateEnquiry);
