import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const SettingDrawer = drawerRoute(
  'setting',
  lazyScreen('Setting', () => import('@/shell/account/Setting')),
);
export default SettingDrawer;
