import { lazyScreen } from '@/shell/navigation/lazyScreen';

const DashboardTab = lazyScreen('Dashboard', () => import('@/features/dashboard/Dashboard'));
export default DashboardTab;
