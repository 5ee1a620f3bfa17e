import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const CreateDeliveryDrawer = drawerRoute(
  'create-delivery/[id]',
  lazyScreen('CreateDelivery', () => import('@/features/prebookings/screens')),
);
export default CreateDeliveryDrawer;
