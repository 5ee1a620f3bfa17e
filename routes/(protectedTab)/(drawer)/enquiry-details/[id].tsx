import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const EnquiryDetailsDrawer = drawerRoute(
  'enquiry-details/[id]',
  lateScreen('EnquiryDetails', () => import('@/features/enquiryDetails/EnquiryDetails')),
);
export default EnquiryDetailsDrawer;
