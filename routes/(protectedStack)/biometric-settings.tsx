import { stackRoute } from '@/shell/navigation/featureRoutes';
import { BiometricSetting } from '@/shell/signIn/BiometricSetting';

const BioMetricSettingsStack = stackRoute('biometric-settings', BiometricSetting);
export default BioMetricSettingsStack;
