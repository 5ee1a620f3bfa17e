import { ExportLeadHistory } from '@/features/exports/ExportLeadHistory';
import { stackRoute } from '@/shell/navigation/featureRoutes';

export default stackRoute('export-lead-history', ExportLeadHistory);
