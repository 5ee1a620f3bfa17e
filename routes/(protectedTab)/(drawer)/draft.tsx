import { Draft } from '@/features/drafts/Draft';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

const DraftDrawer = drawerRoute('draft', Draft);
export default DraftDrawer;
