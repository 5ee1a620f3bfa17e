import { SendQuotation } from '@/features/quotation/SendQuotation';
import { stackRoute } from '@/shell/navigation/featureRoutes';

export default stackRoute('send-quotation/[id]', SendQuotation);
