import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const DraftStack = stackRoute(
  'draft',
  lazyScreen('Draft', () => import('@/features/drafts/Draft')),
);
export default DraftStack;
