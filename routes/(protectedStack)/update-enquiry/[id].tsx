import { CreateEnquiry } from '@/features/enquiry/wizard/CreateEnquiry';
import { stackRoute } from '@/shell/navigation/featureRoutes';

export default stackRoute('update-enquiry/[id]', CreateEnquiry);
