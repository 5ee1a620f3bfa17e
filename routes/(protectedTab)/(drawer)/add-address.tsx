import { AddAddress } from '@/features/address/AddAddress';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

export default drawerRoute('add-address', AddAddress);
