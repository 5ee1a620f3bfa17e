export { BioMetricSettingsStack as default } from '@/shell/signIn/BioMetricSettingsStack';
