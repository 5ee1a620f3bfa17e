import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const BiometricSettingsDrawer = drawerRoute(
  'biometric-settings',
  lateScreen('BiometricSetting', () => import('@/shell/signIn/BiometricSetting')),
);
export default BiometricSettingsDrawer;
