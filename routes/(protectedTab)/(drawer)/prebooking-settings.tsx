import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const PrebookingSettingsDrawer = drawerRoute(
  'prebooking-settings',
  lazyScreen('PrebookingSetting', () => import('@/features/prebookings/screens')),
);
export default PrebookingSettingsDrawer;
