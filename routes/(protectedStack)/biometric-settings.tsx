import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const BioMetricSettingsStack = stackRoute(
  'biometric-settings',
  lazyScreen('BiometricSetting', () => import('@/shell/signIn/BiometricSetting')),
);
export default BioMetricSettingsStack;
