import { ConsentUpdate } from '@/features/enquiry/consentUpdate/ConsentUpdate';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

export default drawerRoute('consent-update/[id]', ConsentUpdate);
