import { lazyScreen } from '@/shell/navigation/lazyScreen';

const LazyTabLayout = lazyScreen('TabLayout', () => import('@/shell/routeGroups/frames'));
export default LazyTabLayout;
