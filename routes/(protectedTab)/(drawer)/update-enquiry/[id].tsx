import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const UpdateEnquiryDrawer = drawerRoute(
  'update-enquiry/[id]',
  lazyScreen('CreateEnquiry', () => import('@/features/enquiry/screens')),
);
export default UpdateEnquiryDrawer;
