import { lateScreen } from '@/shell/navigation/lateScreen';

const LateDrawerStack = lateScreen('DrawerStack', () => import('@/shell/routeGroups/frames'));
export default LateDrawerStack;
