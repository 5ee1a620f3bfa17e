import { TestDriveDeclarationForm } from '@/features/followups/declaration/TestDriveDeclarationForm';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

export default drawerRoute('testdrive-form/[id]', TestDriveDeclarationForm);
