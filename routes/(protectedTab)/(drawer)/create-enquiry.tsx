import { CreateEnquiry } from '@/features/enquiry/wizard/CreateEnquiry';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

const CreateEnquiryDrawer = drawerRoute('create-enquiry', CreateEnquiry);
export default CreateEnquiryDrawer;
