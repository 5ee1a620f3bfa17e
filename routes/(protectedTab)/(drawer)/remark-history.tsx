import { RemarkHistory } from '@/features/followups/histories/RemarkHistory';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

const RemarkHistoryDrawer = drawerRoute('remark-history', RemarkHistory);
export default RemarkHistoryDrawer;
