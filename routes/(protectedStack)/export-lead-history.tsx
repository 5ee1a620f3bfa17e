import { ExportLeadHistory } from '@/features/tools/exports/ExportLeadHistory';
import { stackRoute } from '@/shell/navigation/featureRoutes';

const ExportLeadHistoryStack = stackRoute('export-lead-history', ExportLeadHistory);
export default ExportLeadHistoryStack;
