import { QuotationHistory } from '@/features/followups/histories/QuotationHistory';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

const QuotationHistoryDrawer = drawerRoute('quotation-history/[id]', QuotationHistory);
export default QuotationHistoryDrawer;
