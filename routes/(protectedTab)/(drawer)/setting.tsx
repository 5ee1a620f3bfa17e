import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const SettingDrawer = drawerRoute(
  'setting',
  lateScreen('Setting', () => import('@/shell/account/Setting')),
);
export default SettingDrawer;
