import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const CreateDeliveryDrawer = drawerRoute(
  'create-delivery/[id]',
  lateScreen('CreateDelivery', () => import('@/features/prebookings/screens')),
);
export default CreateDeliveryDrawer;
