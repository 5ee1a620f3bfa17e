import { SendQuotation } from '@/features/quotation/SendQuotation';
import { stackRoute } from '@/shell/navigation/featureRoutes';

const SendQuotationStack = stackRoute('send-quotation/[id]', SendQuotation);
export default SendQuotationStack;
