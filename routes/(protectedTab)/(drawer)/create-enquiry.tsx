import { CreateEnquiry } from '@/features/enquiry/wizard/CreateEnquiry';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

export default drawerRoute('create-enquiry', CreateEnquiry);
