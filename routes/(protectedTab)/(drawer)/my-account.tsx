import { MyAccount } from '@/shell/account/MyAccount';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

const MyAccountDrawer = drawerRoute('my-account', MyAccount);
export default MyAccountDrawer;
