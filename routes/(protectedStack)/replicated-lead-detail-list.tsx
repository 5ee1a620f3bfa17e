import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const ReplicatedLeadDetailListStack = stackRoute(
  'replicated-lead-detail-list',
  lateScreen('ReplicatedLeadDetailList', () => import('@/features/leads/screens')),
);
export default ReplicatedLeadDetailListStack;
