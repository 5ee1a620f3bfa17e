import { TestDriveDeclarationForm } from '@/features/followups/declaration/TestDriveDeclarationForm';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

const TestDriveDeclarationDrawer = drawerRoute('testdrive-form/[id]', TestDriveDeclarationForm);
export default TestDriveDeclarationDrawer;
