import { RemarkHistory } from '@/features/followups/histories/RemarkHistory';
import { stackRoute } from '@/shell/navigation/featureRoutes';

const RemarkHistoryStack = stackRoute('remark-history', RemarkHistory);
export default RemarkHistoryStack;
