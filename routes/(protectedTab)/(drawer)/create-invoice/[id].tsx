import { PostPrebooking } from '@/features/prebookings/invoice/PostPrebooking';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

const CreateInvoiceDrawer = drawerRoute('create-invoice/[id]', PostPrebooking);
export default CreateInvoiceDrawer;
