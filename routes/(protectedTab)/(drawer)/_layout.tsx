import { lazyScreen } from '@/shell/navigation/lazyScreen';

const LazyDrawerStack = lazyScreen('DrawerStack', () => import('@/shell/routeGroups/frames'));
export default LazyDrawerStack;
