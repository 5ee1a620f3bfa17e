import { TestDriveDeclarationForm } from '@/features/followups/declaration/TestDriveDeclarationForm';
import { stackRoute } from '@/shell/navigation/featureRoutes';

export default stackRoute('testdrive-form/[id]', TestDriveDeclarationForm);
