import { Draft } from '@/features/drafts/Draft';
import { stackRoute } from '@/shell/navigation/featureRoutes';

const DraftStack = stackRoute('draft', Draft);
export default DraftStack;
