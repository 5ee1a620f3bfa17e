import { Redirect } from 'expo-router';
import { isWeb } from '@/core/build';
import { BiometricSetting } from './BiometricSetting';

export function BioMetricSettingsStack() {
  if (isWeb) return <Redirect href="/(protectedTab)/(drawer)/biometric-settings" />;
  return <BiometricSetting />;
}
