import { DefineTargetsScreen } from '@/features/targets/DefineTargetsScreen';
import { stackRoute } from '@/shell/navigation/featureRoutes';

const DefineTargetsStack = stackRoute('define-targets', DefineTargetsScreen);
export default DefineTargetsStack;
