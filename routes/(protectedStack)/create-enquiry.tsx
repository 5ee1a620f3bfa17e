import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const CreateEnquiryStack = stackRoute(
  'create-enquiry',
  lateScreen('CreateEnquiry', () => import('@/features/enquiry/screens')),
);
export default CreateEnquiryStack;
