import { type GeneralManagerTabType } from '@/features/dashboard/createDashboard';
import { t } from '@/i18n/i18n';
import { TabStrip } from '@/widgets/layout/TabStrip';

type GeneralMangerTabProps = {
  generalManagerTabType: GeneralManagerTabType;
  onGeneralManagerTabChange: (type: GeneralManagerTabType) => void;
};

export const GeneralMangerTab = ({
  generalManagerTabType,
  onGeneralManagerTabChange,
}: GeneralMangerTabProps) => (
  <TabStrip
    onChange={onGeneralManagerTabChange}
    shown={generalManagerTabType}
    tabs={[
      { type: 'GENERAL', label: t('replicatedLeads.headings.general') },
      { type: 'REPLICATED_LEADS', label: t('replicatedLeads.headings.replicatedLeads') },
    ]}
    testID="dashboard-tab"
  />
);
