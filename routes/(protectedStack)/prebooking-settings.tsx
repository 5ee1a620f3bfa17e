import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const PrebookingSettingsStack = stackRoute(
  'prebooking-settings',
  lateScreen('PrebookingSetting', () => import('@/features/prebookings/screens')),
);
export default PrebookingSettingsStack;
