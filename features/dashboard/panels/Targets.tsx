import { isOn } from '@/core/settings/remoteSettings';
import { t } from '@/i18n/i18n';
import { lightColors } from '@/widgets/theme/theme';
import { targetRings } from './monthRings';
import { RingPanel } from './RingPanel';

export const Targets = () =>
  isOn('DASHBOARD_TARGETS') && (
    <RingPanel
      color={lightColors.darkBlue}
      rings={targetRings(isOn('DMS'))}
      title={t('common.topheaders.targets')}
    />
  );
