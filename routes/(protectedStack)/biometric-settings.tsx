import { stackRoute } from '@/shell/navigation/featureRoutes';
import { BiometricSetting } from '@/shell/signIn/BiometricSetting';

export default stackRoute('biometric-settings', BiometricSetting);
