import { lazyScreen } from '@/shell/navigation/lazyScreen';

const PrebookingTab = lazyScreen('Prebooking', () => import('@/features/prebookings/screens'));
export default PrebookingTab;
