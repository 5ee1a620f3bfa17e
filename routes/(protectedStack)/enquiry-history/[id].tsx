import { EnquiryHistory } from '@/features/followups/histories/EnquiryHistory';
import { stackRoute } from '@/shell/navigation/featureRoutes';

const EnquiryHistoryStack = stackRoute('enquiry-history/[id]', EnquiryHistory);
export default EnquiryHistoryStack;
