import { ExportLeads } from '@/features/exports/ExportLeads';
import { stackRoute } from '@/shell/navigation/featureRoutes';

export default stackRoute('export-leads', ExportLeads);
