import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const DraftDrawer = drawerRoute(
  'draft',
  lateScreen('Draft', () => import('@/features/drafts/Draft')),
);
export default DraftDrawer;
