import { isGeneralManager, isSalesExecutive, isShowroomManger, isTeamLead } from '@/core/people/people';
import { type DashboardScreen } from '@/features/dashboard/createDashboard';
import { TopHeaderV2 } from '@/widgets/layout/TopHeaderV2';
import { GeneralManagerDashbaord } from './GeneralManagerDashbaord';
import { SalesExecutiveDashboard } from './SalesExecutiveDashboard';
import { TLSMDashboard } from './TLSMDashboard';

/** Shows the home screen for the user's designation. */
export const Dashboard = ({ dashboard }: { dashboard: DashboardScreen }) => (
  <>
    <TopHeaderV2 showDivider showGreetings showNotificationButton />
    {isSalesExecutive() && <SalesExecutiveDashboard dashboard={dashboard} />}
    {(isShowroomManger() || isTeamLead()) && <TLSMDashboard dashboard={dashboard} />}
    {isGeneralManager() && <GeneralManagerDashbaord dashboard={dashboard} />}
  </>
);
