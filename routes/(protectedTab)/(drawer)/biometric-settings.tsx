import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { BiometricSetting } from '@/shell/signIn/BiometricSetting';

export default drawerRoute('biometric-settings', BiometricSetting);
