import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const DraftDrawer = drawerRoute(
  'draft',
  lazyScreen('Draft', () => import('@/features/drafts/Draft')),
);
export default DraftDrawer;
