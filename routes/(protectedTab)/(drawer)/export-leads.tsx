import { ExportLeads } from '@/features/exports/ExportLeads';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

export default drawerRoute('export-leads', ExportLeads);
