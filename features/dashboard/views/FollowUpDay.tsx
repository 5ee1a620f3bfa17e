import { FollowupDueVsDone } from '@/features/dashboard/panels/FollowupDueVsDone';
import { DashboardCalenderStrip } from '@/features/dashboard/tiles/DashboardCalenderStrip';
import { type DashboardView } from '@/features/dashboard/useDashboard';

/** A day to choose, and what is due and done on it. */
export const FollowUpDay = ({
  dashboardData,
  dueOnDay,
  followUpDay,
  onFollowupDateChange,
}: DashboardView) => (
  <>
    <DashboardCalenderStrip followUpDay={followUpDay} onFollowupDateChange={onFollowupDateChange} />
    <FollowupDueVsDone dashboardData={dashboardData} dueOnDay={dueOnDay} followUpDay={followUpDay} />
  </>
);
