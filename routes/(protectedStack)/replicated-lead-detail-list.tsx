import { ReplicatedLeadDetailList } from '@/features/leads/replicated/ReplicatedLeadDetailList';
import { stackRoute } from '@/shell/navigation/featureRoutes';

const ReplicatedLeadDetailListStack = stackRoute('replicated-lead-detail-list', ReplicatedLeadDetailList);
export default ReplicatedLeadDetailListStack;
