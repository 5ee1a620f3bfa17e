import { ExportLeadHistory } from '@/features/exports/ExportLeadHistory';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

export default drawerRoute('export-lead-history', ExportLeadHistory);
