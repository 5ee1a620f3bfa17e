import { EnquiryHistory } from '@/features/followups/histories/EnquiryHistory';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

export default drawerRoute('enquiry-history/[id]', EnquiryHistory);
