import { lateScreen } from '@/shell/navigation/lateScreen';

const LateProtectedTab = lateScreen('ProtectedTab', () => import('@/shell/routeGroups/frames'));
export default LateProtectedTab;
