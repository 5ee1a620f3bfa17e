import { useState } from 'react';
import { DashboardHeader } from '@/features/dashboard/tiles/DashboardHeader';
import { type DashboardView } from '@/features/dashboard/useDashboard';
import { FlatListBottomLoader } from '@/widgets/list/FlatListBottomLoader';
import { FlatListWrapper } from '@/widgets/list/FlatListWrapper';
import { usePullToRefresh } from '@/widgets/list/usePullToRefresh';
import { Divider } from '@/widgets/theme/Divider';
import { AcrossOutletInfo } from './AcrossOutletInfo';
import { dashboardContent } from './dashboardContent';
import { DuplicateLeadCard } from './DuplicateLeadCard';
import { EmptyRows } from './EmptyRows';
import { FollowUpDay } from './FollowUpDay';
import { GeneralMangerTab } from './GeneralMangerTab';
import { MonthStatistics } from './MonthStatistics';

export function GeneralManagerDashbaord(view: DashboardView) {
  const leads = view.replicatedLeads;
  const showsLeads = view.generalManagerTabType === 'REPLICATED_LEADS';
  return (
    <FlatListWrapper
      ListEmptyComponent={showsLeads ? <EmptyRows list={leads} onRetry={view.fetchInitialData} /> : null}
      ListFooterComponent={<FlatListBottomLoader isBottomLoading={showsLeads && leads.isNextPageLoading} />}
      ListHeaderComponent={<HeaderComponent {...view} />}
      contentContainerStyle={dashboardContent}
      data={showsLeads ? leads.rows : []}
      keyExtractor={customer => customer._id}
      onEndReached={showsLeads ? leads.loadNextPage : undefined}
      renderItem={({ item }) => <DuplicateLeadCard customer={item} />}
      {...usePullToRefresh(view.fetchInitialData)}
    />
  );
}

function HeaderComponent(view: DashboardView) {
  const [isInfoShown, setIsInfoShown] = useState(true);
  return (
    <>
      <DashboardHeader dashboardData={view.dashboardData} />
      <Divider />
      <GeneralMangerTab
        generalManagerTabType={view.generalManagerTabType}
        onGeneralManagerTabChange={view.onGeneralManagerTabChange}
      />
      {view.generalManagerTabType === 'GENERAL' ? (
        <>
          <FollowUpDay {...view} />
          <MonthStatistics {...view} />
        </>
      ) : (
        isInfoShown && <AcrossOutletInfo onClose={() => setIsInfoShown(false)} />
      )}
    </>
  );
}
