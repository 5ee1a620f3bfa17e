import { RefreshControl } from 'react-native';
import { type DashboardScreen } from '@/features/dashboard/createDashboard';
import { ScrollViewWrapper } from '@/widgets/layout/ScrollViewWrapper';
import { usePullToRefresh } from '@/widgets/list/usePullToRefresh';
import { dashboardContent } from './dashboardContent';
import { FollowUpDay } from './FollowUpDay';
import { MonthStatistics } from './MonthStatistics';
import { TopPanels } from './TopPanels';

/** Of team leaders and showroom managers. */
export function TLSMDashboard({ dashboard }: { dashboard: DashboardScreen }) {
  const pullToRefresh = usePullToRefresh(dashboard.fetchInitialData);
  return (
    <ScrollViewWrapper
      contentContainerStyle={dashboardContent}
      refreshControl={<RefreshControl {...pullToRefresh} />}
    >
      <TopPanels dashboard={dashboard}>
        <FollowUpDay dashboard={dashboard} />
      </TopPanels>
      <MonthStatistics />
    </ScrollViewWrapper>
  );
}
