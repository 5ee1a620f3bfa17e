import { ExportLeadHistory } from '@/features/exports/ExportLeadHistory';
import { stackRoute } from '@/shell/navigation/featureRoutes';

const ExportLeadHistoryStack = stackRoute('export-lead-history', ExportLeadHistory);
export default ExportLeadHistoryStack;
