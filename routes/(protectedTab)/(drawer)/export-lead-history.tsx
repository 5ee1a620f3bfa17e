import { ExportLeadHistory } from '@/features/exports/ExportLeadHistory';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

const ExportLeadHistoryDrawer = drawerRoute('export-lead-history', ExportLeadHistory);
export default ExportLeadHistoryDrawer;
