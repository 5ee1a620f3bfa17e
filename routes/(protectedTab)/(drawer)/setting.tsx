import { Setting } from '@/shell/account/Setting';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

const SettingDrawer = drawerRoute('setting', Setting);
export default SettingDrawer;
