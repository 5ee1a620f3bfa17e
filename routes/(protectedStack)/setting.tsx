import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const SettingStack = stackRoute(
  'setting',
  lazyScreen('Setting', () => import('@/shell/account/Setting')),
);
export default SettingStack;
