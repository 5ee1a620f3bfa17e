import { lateScreen } from '@/shell/navigation/lateScreen';

const DashboardTab = lateScreen('Dashboard', () => import('@/features/dashboard/Dashboard'));
export default DashboardTab;
