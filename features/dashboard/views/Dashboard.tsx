import { isGeneralManager, isSalesExecutive, isShowroomManger, isTeamLead } from '@/core/people/people';
import { type DashboardView } from '@/features/dashboard/useDashboard';
import { TopHeaderV2 } from '@/widgets/layout/TopHeaderV2';
import { GeneralManagerDashbaord } from './GeneralManagerDashbaord';
import { SalesExecutiveDashboard } from './SalesExecutiveDashboard';
import { TLSMDashboard } from './TLSMDashboard';

/** The home screen of the user's designation. */
export const Dashboard = (view: DashboardView) => (
  <>
    <TopHeaderV2 showDivider showGreetings />
    {isSalesExecutive() && <SalesExecutiveDashboard {...view} />}
    {(isShowroomManger() || isTeamLead()) && <TLSMDashboard {...view} />}
    {isGeneralManager() && <GeneralManagerDashbaord {...view} />}
  </>
);
