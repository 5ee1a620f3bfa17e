import { AddAddress } from '@/features/address/AddAddress';
import { stackRoute } from '@/shell/navigation/featureRoutes';

const AddAddressStack = stackRoute('add-address', AddAddress);
export default AddAddressStack;
