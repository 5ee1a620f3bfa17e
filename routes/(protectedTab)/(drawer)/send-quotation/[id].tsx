import { SendQuotation } from '@/features/quotation/SendQuotation';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

export default drawerRoute('send-quotation/[id]', SendQuotation);
