import { isFeatureEnabledGrowthBook } from '@/core/settings/remoteSettings';
import { type TargetConversionData } from '@/core/store/dashboardScreen';
import { t } from '@/i18n/i18n';
import { lightColors } from '@/widgets/theme/theme';
import { conversionRings } from './monthRings';
import { RingPanel } from './RingPanel';

export const Conversions = ({ targetConversionData }: { targetConversionData: TargetConversionData }) =>
  isFeatureEnabledGrowthBook('DASHBOARD_CONVERSION') && (
    <RingPanel
      color={lightColors.primary}
      labelVariant="h6"
      rings={conversionRings(targetConversionData, isFeatureEnabledGrowthBook('DMS'))}
      title={t('dashboard.headings.conversions')}
    />
  );
