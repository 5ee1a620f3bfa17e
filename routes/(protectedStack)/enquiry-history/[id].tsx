import { EnquiryHistory } from '@/features/followups/histories/EnquiryHistory';
import { stackRoute } from '@/shell/navigation/featureRoutes';

export default stackRoute('enquiry-history/[id]', EnquiryHistory);
