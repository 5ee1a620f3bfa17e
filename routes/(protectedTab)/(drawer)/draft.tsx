import { Draft } from '@/features/drafts/Draft';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

export default drawerRoute('draft', Draft);
