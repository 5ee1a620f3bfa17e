import { CreateInvoice } from '@/features/prebookings/invoice/PostPrebooking';
import { stackRoute } from '@/shell/navigation/featureRoutes';

export default stackRoute('create-invoice/[id]', CreateInvoice);
