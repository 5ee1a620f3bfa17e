import { ExportLeads } from '@/features/tools/exports/ExportLeads';
import { stackRoute } from '@/shell/navigation/featureRoutes';

const ExportLeadsStack = stackRoute('export-leads', ExportLeads);
export default ExportLeadsStack;
