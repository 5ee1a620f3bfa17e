import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const BiometricSettingsDrawer = drawerRoute(
  'biometric-settings',
  lazyScreen('BiometricSetting', () => import('@/shell/signIn/BiometricSetting')),
);
export default BiometricSettingsDrawer;
