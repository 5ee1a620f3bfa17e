import { UnrecordedDrive } from '@/features/followups/testDrive/route/UnrecordedDrive';
import { stackRoute } from '@/shell/navigation/featureRoutes';

export default stackRoute('add-test-drive-followup', UnrecordedDrive);
