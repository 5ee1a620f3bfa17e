import { DefineTargetsScreen } from '@/features/targets/DefineTargetsScreen';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

export default drawerRoute('define-targets', DefineTargetsScreen);
