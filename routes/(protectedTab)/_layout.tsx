import { lazyScreen } from '@/shell/navigation/lazyScreen';

const LazyProtectedTab = lazyScreen('ProtectedTab', () => import('@/shell/routeGroups/frames'));
export default LazyProtectedTab;
