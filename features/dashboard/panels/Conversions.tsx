import { isOn } from '@/core/settings/remoteSettings';
import { t } from '@/i18n/i18n';
import { lightColors } from '@/widgets/theme/theme';
import { conversionRings } from './monthRings';
import { RingPanel } from './RingPanel';

export const Conversions = () =>
  isOn('DASHBOARD_CONVERSION') && (
    <RingPanel
      color={lightColors.primary}
      labelVariant="h6"
      rings={conversionRings(isOn('DMS'))}
      title={t('dashboard.headings.conversions')}
    />
  );
