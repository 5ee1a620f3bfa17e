import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const EnquiryDetailsStack = stackRoute(
  'enquiry-details/[id]',
  lateScreen('EnquiryDetails', () => import('@/features/enquiryDetails/EnquiryDetails')),
);
export default EnquiryDetailsStack;
