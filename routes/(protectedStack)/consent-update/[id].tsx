import { ConsentUpdate } from '@/features/enquiry/consentUpdate/ConsentUpdate';
import { stackRoute } from '@/shell/navigation/featureRoutes';

const ConsentUpdateStack = stackRoute('consent-update/[id]', ConsentUpdate);
export default ConsentUpdateStack;
