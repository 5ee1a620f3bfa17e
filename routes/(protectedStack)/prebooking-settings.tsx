import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const PrebookingSettingsStack = stackRoute(
  'prebooking-settings',
  lazyScreen('PrebookingSetting', () => import('@/features/prebookings/screens')),
);
export default PrebookingSettingsStack;
