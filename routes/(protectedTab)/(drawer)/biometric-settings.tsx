import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { BiometricSetting } from '@/shell/signIn/BiometricSetting';

const BiometricSettingsDrawer = drawerRoute('biometric-settings', BiometricSetting);
export default BiometricSettingsDrawer;
