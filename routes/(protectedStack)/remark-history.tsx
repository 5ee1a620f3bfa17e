import { RemarkHistory } from '@/features/followups/histories/RemarkHistory';
import { stackRoute } from '@/shell/navigation/featureRoutes';

export default stackRoute('remark-history', RemarkHistory);
