import { lateScreen } from '@/shell/navigation/lateScreen';

const LateProtectedStack = lateScreen('ProtectedStack', () => import('@/shell/routeGroups/frames'));
export default LateProtectedStack;
