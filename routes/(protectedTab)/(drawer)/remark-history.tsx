import { RemarkHistory } from '@/features/followups/histories/RemarkHistory';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

export default drawerRoute('remark-history', RemarkHistory);
