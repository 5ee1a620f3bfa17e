import { TestDriveDeclarationForm } from '@/features/followups/declaration/TestDriveDeclarationForm';
import { stackRoute } from '@/shell/navigation/featureRoutes';

const TestDriveDeclarationStack = stackRoute('testdrive-form/[id]', TestDriveDeclarationForm);
export default TestDriveDeclarationStack;
