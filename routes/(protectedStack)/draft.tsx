import { Draft } from '@/features/tools/drafts/Draft';
import { stackRoute } from '@/shell/navigation/featureRoutes';

const DraftStack = stackRoute('draft', Draft);
export default DraftStack;
