import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const AddAddressStack = stackRoute(
  'add-address',
  lateScreen('AddAddress', () => import('@/features/address/AddAddress')),
);
export default AddAddressStack;
