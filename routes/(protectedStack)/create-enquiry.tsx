import { CreateEnquiry } from '@/features/enquiry/wizard/CreateEnquiry';
import { stackRoute } from '@/shell/navigation/featureRoutes';

const CreateEnquiryStack = stackRoute('create-enquiry', CreateEnquiry);
export default CreateEnquiryStack;
