import { MyAccount } from '@/shell/account/MyAccount';
import { stackRoute } from '@/shell/navigation/featureRoutes';

export default stackRoute('my-account', MyAccount);
