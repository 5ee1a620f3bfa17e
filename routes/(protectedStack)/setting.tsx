import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const SettingStack = stackRoute(
  'setting',
  lateScreen('Setting', () => import('@/shell/account/Setting')),
);
export default SettingStack;
