import { ExportLeads } from '@/features/exports/ExportLeads';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

const ExportLeadsDrawer = drawerRoute('export-leads', ExportLeads);
export default ExportLeadsDrawer;
