import { AddAddress } from '@/features/address/AddAddress';
import { stackRoute } from '@/shell/navigation/featureRoutes';

export default stackRoute('add-address', AddAddress);
