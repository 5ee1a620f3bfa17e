import { CreateEnquiry } from '@/features/enquiry/wizard/CreateEnquiry';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

const UpdateEnquiryDrawer = drawerRoute('update-enquiry/[id]', CreateEnquiry);
export default UpdateEnquiryDrawer;
