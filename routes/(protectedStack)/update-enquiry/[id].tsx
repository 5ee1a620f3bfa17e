import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const UpdateEnquiryStack = stackRoute(
  'update-enquiry/[id]',
  lazyScreen('CreateEnquiry', () => import('@/features/enquiry/screens')),
);
export default UpdateEnquiryStack;
