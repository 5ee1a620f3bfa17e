import { lateScreen } from '@/shell/navigation/lateScreen';

const PrebookingTab = lateScreen('Prebooking', () => import('@/features/prebookings/screens'));
export default PrebookingTab;
