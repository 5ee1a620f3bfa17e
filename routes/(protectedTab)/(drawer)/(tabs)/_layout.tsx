import { lateScreen } from '@/shell/navigation/lateScreen';

const LateTabLayout = lateScreen('TabLayout', () => import('@/shell/routeGroups/frames'));
export default LateTabLayout;
