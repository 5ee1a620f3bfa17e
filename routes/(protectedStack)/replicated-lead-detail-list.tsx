import { ReplicatedLeadDetailList } from '@/features/leads/replicated/ReplicatedLeadDetailList';
import { stackRoute } from '@/shell/navigation/featureRoutes';

export default stackRoute('replicated-lead-detail-list', ReplicatedLeadDetailList);
