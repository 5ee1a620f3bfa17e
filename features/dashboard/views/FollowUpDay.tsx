import { type DashboardScreen } from '@/features/dashboard/createDashboard';
import { FollowupDueVsDone } from '@/features/dashboard/panels/FollowupDueVsDone';
import { DashboardCalenderStrip } from '@/features/dashboard/tiles/DashboardCalenderStrip';
import { ErrorBoundaries } from '@/widgets/states/ErrorBoundary';

/** A day to choose, and what is due and done on it. */
export const FollowUpDay = ({ dashboard }: { dashboard: DashboardScreen }) => (
  <ErrorBoundaries>
    <DashboardCalenderStrip dashboard={dashboard} />
    <FollowupDueVsDone dashboard={dashboard} />
  </ErrorBoundaries>
);
