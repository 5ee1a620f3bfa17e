import { useFeatureDisabled } from '@/core/settings/featureGates';
import { DashboardHeader } from '@/features/dashboard/tiles/DashboardHeader';
import { type DashboardView } from '@/features/dashboard/useDashboard';
import { t } from '@/i18n/i18n';
import { FlatListBottomLoader } from '@/widgets/list/FlatListBottomLoader';
import { FlatListWrapper } from '@/widgets/list/FlatListWrapper';
import { usePullToRefresh } from '@/widgets/list/usePullToRefresh';
import { Divider } from '@/widgets/theme/Divider';
import { DashbaordHeading } from './DashbaordHeading';
import { dashboardContent } from './dashboardContent';
import { EmptyRows } from './EmptyRows';
import { FollowUpDay } from './FollowUpDay';
import { RenderScheduledTaskList } from './RenderScheduledTaskList';
import { TopWarningMessage } from './TopWarningMessage';

export function SalesExecutiveDashboard(view: DashboardView) {
  const tasks = view.scheduledTasks;
  const isLocked = useFeatureDisabled('DASHBOARD-SCHEDULED-TASKS-LIST');
  return (
    <FlatListWrapper
      ListEmptyComponent={<EmptyRows list={tasks} onRetry={view.fetchInitialData} />}
      ListFooterComponent={<FlatListBottomLoader isBottomLoading={tasks.isNextPageLoading} />}
      ListHeaderComponent={<RenderHeader {...view} />}
      contentContainerStyle={dashboardContent}
      data={tasks.rows}
      keyExtractor={lead => lead._id}
      onEndReached={tasks.loadNextPage}
      renderItem={({ item }) => <RenderScheduledTaskList isLocked={isLocked} item={item} />}
      {...usePullToRefresh(view.fetchInitialData)}
    />
  );
}

const RenderHeader = (view: DashboardView) => (
  <>
    <TopWarningMessage />
    <DashboardHeader dashboardData={view.dashboardData} />
    <Divider />
    <FollowUpDay {...view} />
    <DashbaordHeading title={t('dashboard.headings.scheduledTasks')} />
  </>
);
