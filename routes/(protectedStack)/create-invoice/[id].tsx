import { PostPrebooking } from '@/features/prebookings/invoice/PostPrebooking';
import { stackRoute } from '@/shell/navigation/featureRoutes';

const CreateInvoiceStack = stackRoute('create-invoice/[id]', PostPrebooking);
export default CreateInvoiceStack;
