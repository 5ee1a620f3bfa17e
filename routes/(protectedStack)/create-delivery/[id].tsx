import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const CreateDeliveryStack = stackRoute(
  'create-delivery/[id]',
  lazyScreen('CreateDelivery', () => import('@/features/prebookings/screens')),
);
export default CreateDeliveryStack;
