import { QuotationHistory } from '@/features/followups/histories/QuotationHistory';
import { stackRoute } from '@/shell/navigation/featureRoutes';

const QuotationHistoryStack = stackRoute('quotation-history/[id]', QuotationHistory);
export default QuotationHistoryStack;
