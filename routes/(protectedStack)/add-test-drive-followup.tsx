import { TestDriveFollowup } from '@/features/followups/testDrive/route/TestDriveFollowup';
import { stackRoute } from '@/shell/navigation/featureRoutes';

const TestDriveFollowupStack = stackRoute('add-test-drive-followup', TestDriveFollowup);
export default TestDriveFollowupStack;
