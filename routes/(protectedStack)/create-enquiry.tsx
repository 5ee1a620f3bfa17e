import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const CreateEnquiryStack = stackRoute(
  'create-enquiry',
  lazyScreen('CreateEnquiry', () => import('@/features/enquiry/screens')),
);
export default CreateEnquiryStack;
