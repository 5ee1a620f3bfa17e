import { DefineTargetsScreen } from '@/features/targets/DefineTargetsScreen';
import { stackRoute } from '@/shell/navigation/featureRoutes';

export default stackRoute('define-targets', DefineTargetsScreen);
