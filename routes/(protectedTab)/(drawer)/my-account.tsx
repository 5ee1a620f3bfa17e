import { MyAccount } from '@/shell/account/MyAccount';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

export default drawerRoute('my-account', MyAccount);
