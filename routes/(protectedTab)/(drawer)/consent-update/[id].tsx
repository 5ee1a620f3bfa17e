import { ConsentUpdate } from '@/features/enquiry/consentUpdate/ConsentUpdate';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

const ConsentUpdateDrawer = drawerRoute('consent-update/[id]', ConsentUpdate);
export default ConsentUpdateDrawer;
