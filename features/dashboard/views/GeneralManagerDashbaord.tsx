import { useState } from 'react';
import { usePart } from '@/core/screen/screenStore';
import { type DashboardScreen } from '@/features/dashboard/createDashboard';
import { AcrossOutletInfo } from './AcrossOutletInfo';
import { DashboardRows } from './DashboardRows';
import { DuplicateLeadCard } from './DuplicateLeadCard';
import { FollowUpDay } from './FollowUpDay';
import { GeneralMangerTab } from './GeneralMangerTab';
import { MonthStatistics } from './MonthStatistics';
import { TopPanels } from './TopPanels';

type GeneralManagerDashbaordProps = { dashboard: DashboardScreen };

export function GeneralManagerDashbaord({ dashboard }: GeneralManagerDashbaordProps) {
  const tab = usePart(dashboard.state, state => state.generalManagerTabType);
  return (
    <DashboardRows
      dashboard={dashboard}
      header={<HeaderComponent dashboard={dashboard} />}
      list={dashboard.replicatedLeads}
      renderRow={customer => <DuplicateLeadCard customer={customer} />}
      showsRows={tab === 'REPLICATED_LEADS'}
    />
  );
}

function HeaderComponent({ dashboard }: GeneralManagerDashbaordProps) {
  const tab = usePart(dashboard.state, state => state.generalManagerTabType);
  const [isInfoShown, setIsInfoShown] = useState(true);
  const isGeneral = tab === 'GENERAL';
  return (
    <>
      <TopPanels dashboard={dashboard}>
        <GeneralMangerTab
          generalManagerTabType={tab}
          onGeneralManagerTabChange={dashboard.onGeneralManagerTabChange}
        />
        {isGeneral && <FollowUpDay dashboard={dashboard} />}
        {!isGeneral && isInfoShown && <AcrossOutletInfo onClose={() => setIsInfoShown(false)} />}
      </TopPanels>
      {isGeneral && <MonthStatistics />}
    </>
  );
}
