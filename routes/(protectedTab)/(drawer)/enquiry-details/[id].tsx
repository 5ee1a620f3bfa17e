import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const EnquiryDetailsDrawer = drawerRoute(
  'enquiry-details/[id]',
  lazyScreen('EnquiryDetails', () => import('@/features/enquiryDetails/EnquiryDetails')),
);
export default EnquiryDetailsDrawer;
