import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const EnquiryDetailsStack = stackRoute(
  'enquiry-details/[id]',
  lazyScreen('EnquiryDetails', () => import('@/features/enquiryDetails/EnquiryDetails')),
);
export default EnquiryDetailsStack;
