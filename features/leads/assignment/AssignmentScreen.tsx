import { isOn } from '@/core/settings/remoteSettings';
import { AssignReassignLeads } from './AssignReassignLeads';
import { AssignReassignLeadsV2RootLayout } from './AssignReassignLeadsV2RootLayout';

export const AssignmentScreen = () =>
  isOn('ASSIGN_REASSIGN_LEADS_V2') ? <AssignReassignLeadsV2RootLayout /> : <AssignReassignLeads />;
