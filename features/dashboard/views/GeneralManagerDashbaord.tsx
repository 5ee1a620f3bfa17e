import { useState } from 'react';
import { Conversions } from '@/features/dashboard/panels/Conversions';
import { FollowupDueVsDone } from '@/features/dashboard/panels/FollowupDueVsDone';
import { Targets } from '@/features/dashboard/panels/Targets';
import { DashboardCalenderStrip } from '@/features/dashboard/tiles/DashboardCalenderStrip';
import { DashboardHeader } from '@/features/dashboard/tiles/DashboardHeader';
import { type DashboardView } from '@/features/dashboard/useDashboard';
import { t } from '@/i18n/i18n';
import { FlatListBottomLoader } from '@/widgets/FlatListBottomLoader';
import { FlatListWrapper } from '@/widgets/FlatListWrapper';
import { Divider } from '@/widgets/theme/Divider';
import { AcrossOutletInfo } from './AcrossOutletInfo';
import { dashboardContent } from './dashboardContent';
import { DashbaordHeading } from './DashbaordHeading';
import { DuplicateLeadCard } from './DuplicateLeadCard';
import { EmptyRows } from './EmptyRows';
import { GeneralMangerTab } from './GeneralMangerTab';
import { usePullToRefresh } from './usePullToRefresh';

export function GeneralManagerDashbaord(view: DashboardView) {
  const { list, shown } = view.replicatedLeads;
  const showsLeads = view.generalManagerTabType === 'REPLICATED_LEADS';
  return (
    <FlatListWrapper
      ListEmptyComponent={showsLeads ? <EmptyRows list={shown} onRetry={view.fetchInitialData} /> : null}
      ListFooterComponent={<FlatListBottomLoader isBottomLoading={showsLeads && shown.isNextPageLoading} />}
      ListHeaderComponent={<HeaderComponent {...view} />}
      contentContainerStyle={dashboardContent}
      data={showsLeads ? shown.rows : []}
      keyExtractor={customer => customer._id}
      onEndReached={showsLeads ? list.loadNextPage : undefined}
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
          <DashboardCalenderStrip
            followUpDay={view.followUpDay}
            onFollowupDateChange={view.onFollowupDateChange}
          />
          <FollowupDueVsDone
            dashboardData={view.dashboardData}
            dueOnDay={view.dueOnDay}
            followUpDay={view.followUpDay}
          />
          <DashbaordHeading title={t('dashboard.headings.statistics')} />
          <Targets targetConversionData={view.targetConversionData} />
          <Conversions targetConversionData={view.targetConversionData} />
        </>
      ) : (
        isInfoShown && <AcrossOutletInfo onClose={() => setIsInfoShown(false)} />
      )}
    </>
  );
}
