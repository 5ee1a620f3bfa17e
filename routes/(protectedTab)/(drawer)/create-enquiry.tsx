import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const CreateEnquiryDrawer = drawerRoute(
  'create-enquiry',
  lazyScreen('CreateEnquiry', () => import('@/features/enquiry/screens')),
);
export default CreateEnquiryDrawer;
