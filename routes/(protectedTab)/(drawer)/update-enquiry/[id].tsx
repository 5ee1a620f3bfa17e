import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const UpdateEnquiryDrawer = drawerRoute(
  'update-enquiry/[id]',
  lateScreen('CreateEnquiry', () => import('@/features/enquiry/screens')),
);
export default UpdateEnquiryDrawer;
