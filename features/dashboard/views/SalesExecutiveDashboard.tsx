import { type DashboardScreen } from '@/features/dashboard/createDashboard';
import { t } from '@/i18n/i18n';
import { DashbaordHeading } from './DashbaordHeading';
import { DashboardRows } from './DashboardRows';
import { FollowUpDay } from './FollowUpDay';
import { RenderScheduledTaskList } from './RenderScheduledTaskList';
import { TopPanels } from './TopPanels';
import { TopWarningMessage } from './TopWarningMessage';

type SalesExecutiveDashboardProps = { dashboard: DashboardScreen };

export const SalesExecutiveDashboard = ({ dashboard }: SalesExecutiveDashboardProps) => (
  <DashboardRows
    dashboard={dashboard}
    header={<RenderHeader dashboard={dashboard} />}
    list={dashboard.scheduledTasks}
    renderRow={lead => <RenderScheduledTaskList item={lead} />}
  />
);

const RenderHeader = ({ dashboard }: SalesExecutiveDashboardProps) => (
  <>
    <TopWarningMessage />
    <TopPanels dashboard={dashboard}>
      <FollowUpDay dashboard={dashboard} />
    </TopPanels>
    <DashbaordHeading title={t('dashboard.headings.scheduledTasks')} />
  </>
);
