import { CreateEnquiry } from '@/features/enquiry/wizard/CreateEnquiry';
import { stackRoute } from '@/shell/navigation/featureRoutes';

const UpdateEnquiryStack = stackRoute('update-enquiry/[id]', CreateEnquiry);
export default UpdateEnquiryStack;
