import { lazyScreen } from '@/shell/navigation/lazyScreen';

const LazyProtectedStack = lazyScreen('ProtectedStack', () => import('@/shell/routeGroups/frames'));
export default LazyProtectedStack;
