import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const CreateDeliveryStack = stackRoute(
  'create-delivery/[id]',
  lateScreen('CreateDelivery', () => import('@/features/prebookings/screens')),
);
export default CreateDeliveryStack;
