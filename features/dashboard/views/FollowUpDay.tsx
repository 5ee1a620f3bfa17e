import { type DashboardScreen } from '@/features/dashboard/createDashboard';
import { FollowupDueVsDone } from '@/features/dashboard/panels/FollowupDueVsDone';
import { DashboardCalenderStrip } from '@/features/dashboard/tiles/DashboardCalenderStrip';
import { FaultBoundaries } from '@/widgets/states/FaultBoundary';

/** A day to choose, and what is due and done on it. */
export const FollowUpDay = ({ dashboard }: { dashboard: DashboardScreen }) => (
  <FaultBoundaries>
    <DashboardCalenderStrip dashboard={dashboard} />
    <FollowupDueVsDone dashboard={dashboard} />
  </FaultBoundaries>
);
