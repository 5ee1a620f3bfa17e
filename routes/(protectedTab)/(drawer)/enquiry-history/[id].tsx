import { EnquiryHistory } from '@/features/followups/histories/EnquiryHistory';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

const EnquiryHistoryDrawer = drawerRoute('enquiry-history/[id]', EnquiryHistory);
export default EnquiryHistoryDrawer;
