import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const UpdateEnquiryStack = stackRoute(
  'update-enquiry/[id]',
  lateScreen('CreateEnquiry', () => import('@/features/enquiry/screens')),
);
export default UpdateEnquiryStack;
