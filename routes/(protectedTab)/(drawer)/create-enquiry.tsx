import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const CreateEnquiryDrawer = drawerRoute(
  'create-enquiry',
  lateScreen('CreateEnquiry', () => import('@/features/enquiry/screens')),
);
export default CreateEnquiryDrawer;
