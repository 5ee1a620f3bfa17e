import { type DashboardScreen } from '@/features/dashboard/createDashboard';
import { FollowupDueVsDone } from '@/features/dashboard/panels/FollowupDueVsDone';
import { DashboardCalenderStrip } from '@/features/dashboard/tiles/DashboardCalenderStrip';
import { ErrorBoundaries } from '@/widgets/states/ErrorBoundary';

/** Lets the user choose a day, and shows how many follow-ups are due and done on it. */
export const FollowUpDay = ({ dashboard }: { dashboard: DashboardScreen }) => (
  <ErrorBoundaries>
    <DashboardCalenderStrip dashboard={dashboard} />
    <FollowupDueVsDone dashboard={dashboard} />
  </ErrorBoundaries>
);
