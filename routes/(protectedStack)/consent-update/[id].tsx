import { ConsentUpdate } from '@/features/enquiry/consentUpdate/ConsentUpdate';
import { stackRoute } from '@/shell/navigation/featureRoutes';

export default stackRoute('consent-update/[id]', ConsentUpdate);
