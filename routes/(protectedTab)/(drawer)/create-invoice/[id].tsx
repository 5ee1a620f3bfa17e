import { CreateInvoice } from '@/features/prebookings/invoice/PostPrebooking';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

export default drawerRoute('create-invoice/[id]', CreateInvoice);
