import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const ReplicatedLeadDetailListStack = stackRoute(
  'replicated-lead-detail-list',
  lazyScreen('ReplicatedLeadDetailList', () => import('@/features/leads/screens')),
);
export default ReplicatedLeadDetailListStack;
