import { MyAccount } from '@/shell/account/MyAccount';
import { stackRoute } from '@/shell/navigation/featureRoutes';

const MyAccountStack = stackRoute('my-account', MyAccount);
export default MyAccountStack;
