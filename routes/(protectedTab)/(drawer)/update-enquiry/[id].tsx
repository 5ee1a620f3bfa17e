import { CreateEnquiry } from '@/features/enquiry/wizard/CreateEnquiry';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

export default drawerRoute('update-enquiry/[id]', CreateEnquiry);
