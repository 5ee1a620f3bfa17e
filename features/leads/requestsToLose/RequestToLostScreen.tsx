import { isOn } from '@/core/settings/remoteSettings';
import { RequestToLostLeads } from './RequestToLostLeads';
import { RequestToLostLeadsV2RootLayout } from './RequestToLostLeadsV2RootLayout';

export const RequestToLostScreen = () =>
  isOn('REQUEST_TO_LOST_LEADS_V2') ? <RequestToLostLeadsV2RootLayout /> : <RequestToLostLeads />;
