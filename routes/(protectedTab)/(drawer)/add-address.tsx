import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const AddAddressDrawer = drawerRoute(
  'add-address',
  lateScreen('AddAddress', () => import('@/features/address/AddAddress')),
);
export default AddAddressDrawer;
