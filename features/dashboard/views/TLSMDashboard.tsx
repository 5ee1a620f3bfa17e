import { RefreshControl } from 'react-native';
import { Conversions } from '@/features/dashboard/panels/Conversions';
import { FollowupDueVsDone } from '@/features/dashboard/panels/FollowupDueVsDone';
import { Targets } from '@/features/dashboard/panels/Targets';
import { DashboardCalenderStrip } from '@/features/dashboard/tiles/DashboardCalenderStrip';
import { DashboardHeader } from '@/features/dashboard/tiles/DashboardHeader';
import { type DashboardView } from '@/features/dashboard/useDashboard';
import { t } from '@/i18n/i18n';
import { ScrollViewWrapper } from '@/widgets/ScrollViewWrapper';
import { Divider } from '@/widgets/theme/Divider';
import { DashbaordHeading } from './DashbaordHeading';
import { dashboardContent } from './dashboardContent';
import { usePullToRefresh } from './usePullToRefresh';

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
    </ScrollViewWrapper>
  );
}
