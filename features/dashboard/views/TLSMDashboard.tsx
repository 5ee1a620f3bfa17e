import { RefreshControl } from 'react-native';
import { DashboardHeader } from '@/features/dashboard/tiles/DashboardHeader';
import { type DashboardView } from '@/features/dashboard/useDashboard';
import { usePullToRefresh } from '@/widgets/list/usePullToRefresh';
import { ScrollViewWrapper } from '@/widgets/layout/ScrollViewWrapper';
import { Divider } from '@/widgets/theme/Divider';
import { dashboardContent } from './dashboardContent';
import { FollowUpDay } from './FollowUpDay';
import { MonthStatistics } from './MonthStatistics';

/** Of team leaders and showroom managers. */
export function TLSMDashboard(view: DashboardView) {
  const pullToRefresh = usePullToRefresh(view.fetchInitialData);
  return (
    <ScrollViewWrapper
      contentContainerStyle={dashboardContent}
      refreshControl={<RefreshControl {...pullToRefresh} />}
    >
      <DashboardHeader dashboardData={view.dashboardData} />
      <Divider />
      <FollowUpDay {...view} />
      <MonthStatistics {...view} />
    </ScrollViewWrapper>
  );
}
