import { useState } from 'react';
import { RefreshControl } from 'react-native';
import { AppointmentCalendar } from '@/features/dashboard/calendar/AppointmentCalendar';
import { type DashboardScreen } from '@/features/dashboard/createDashboard';
import { ScrollViewWrapper } from '@/widgets/layout/ScrollViewWrapper';
import { usePullToRefresh } from '@/widgets/list/usePullToRefresh';
import { dashboardContent } from './dashboardContent';
import { FollowUpDay } from './FollowUpDay';
import { MonthStatistics } from './MonthStatistics';
import { TopPanels } from './TopPanels';

/** The home screen of team leaders and showroom managers. */
export function TLSMDashboard({ dashboard }: { dashboard: DashboardScreen }) {
  const [refreshes, setRefreshes] = useState(0);
  const pullToRefresh = usePullToRefresh(() => {
    setRefreshes(refreshes + 1);
    return dashboard.fetchInitialData();
  });
  return (
    <ScrollViewWrapper
      contentContainerStyle={dashboardContent}
      refreshControl={<RefreshControl {...pullToRefresh} />}
    >
      <TopPanels dashboard={dashboard}>
        <FollowUpDay dashboard={dashboard} />
      </TopPanels>
      <MonthStatistics>
        <AppointmentCalendar refreshes={refreshes} />
      </MonthStatistics>
    </ScrollViewWrapper>
  );
}
