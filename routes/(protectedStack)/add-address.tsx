import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const AddAddressStack = stackRoute(
  'add-address',
  lazyScreen('AddAddress', () => import('@/features/address/AddAddress')),
);
export default AddAddressStack;
