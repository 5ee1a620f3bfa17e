import { Draft } from '@/features/drafts/Draft';
import { stackRoute } from '@/shell/navigation/featureRoutes';

export default stackRoute('draft', Draft);
