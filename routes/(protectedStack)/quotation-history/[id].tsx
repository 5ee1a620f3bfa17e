import { QuotationHistory } from '@/features/followups/histories/QuotationHistory';
import { stackRoute } from '@/shell/navigation/featureRoutes';

export default stackRoute('quotation-history/[id]', QuotationHistory);
