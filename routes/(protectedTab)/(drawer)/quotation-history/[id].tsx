import { QuotationHistory } from '@/features/followups/histories/QuotationHistory';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

export default drawerRoute('quotation-history/[id]', QuotationHistory);
