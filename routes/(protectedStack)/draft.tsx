import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const DraftStack = stackRoute(
  'draft',
  lateScreen('Draft', () => import('@/features/drafts/Draft')),
);
export default DraftStack;
