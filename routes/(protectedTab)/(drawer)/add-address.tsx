import { AddAddress } from '@/features/address/AddAddress';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

const AddAddressDrawer = drawerRoute('add-address', AddAddress);
export default AddAddressDrawer;
