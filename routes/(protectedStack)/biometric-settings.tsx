import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const BioMetricSettingsStack = stackRoute(
  'biometric-settings',
  lateScreen('BiometricSetting', () => import('@/shell/signIn/BiometricSetting')),
);
export default BioMetricSettingsStack;
