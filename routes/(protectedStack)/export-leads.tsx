import { ExportLeads } from '@/features/exports/ExportLeads';
import { stackRoute } from '@/shell/navigation/featureRoutes';

const ExportLeadsStack = stackRoute('export-leads', ExportLeads);
export default ExportLeadsStack;
