import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const PrebookingSettingsDrawer = drawerRoute(
  'prebooking-settings',
  lateScreen('PrebookingSetting', () => import('@/features/prebookings/screens')),
);
export default PrebookingSettingsDrawer;
