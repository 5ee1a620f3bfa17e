import { SendQuotation } from '@/features/quotation/SendQuotation';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

const SendQuotationDrawer = drawerRoute('send-quotation/[id]', SendQuotation);
export default SendQuotationDrawer;
