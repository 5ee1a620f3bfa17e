import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const AddAddressDrawer = drawerRoute(
  'add-address',
  lazyScreen('AddAddress', () => import('@/features/address/AddAddress')),
);
export default AddAddressDrawer;
