import { Setting } from '@/shell/account/Setting';
import { stackRoute } from '@/shell/navigation/featureRoutes';

export default stackRoute('setting', Setting);
