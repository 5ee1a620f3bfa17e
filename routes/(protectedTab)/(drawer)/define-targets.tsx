import { DefineTargetsScreen } from '@/features/targets/DefineTargetsScreen';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

const DefineTargetsDrawer = drawerRoute('define-targets', DefineTargetsScreen);
export default DefineTargetsDrawer;
