import { isFeatureEnabledGrowthBook } from '@/core/settings/remoteSettings';
import { RequestToLostLeads } from './RequestToLostLeads';
import { RequestToLostLeadsV2RootLayout } from './RequestToLostLeadsV2RootLayout';

export const RequestToLostScreen = () =>
  isFeatureEnabledGrowthBook('REQUEST_TO_LOST_LEADS_V2') ? (
    <RequestToLostLeadsV2RootLayout />
  ) : (
    <RequestToLostLeads />
  );
