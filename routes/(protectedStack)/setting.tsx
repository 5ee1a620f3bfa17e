import { Setting } from '@/shell/account/Setting';
import { stackRoute } from '@/shell/navigation/featureRoutes';

const SettingStack = stackRoute('setting', Setting);
export default SettingStack;
