import { Setting } from '@/shell/account/Setting';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

export default drawerRoute('setting', Setting);
