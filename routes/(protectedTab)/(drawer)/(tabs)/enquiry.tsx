import { lazyScreen } from '@/shell/navigation/lazyScreen';

const EnquiryTab = lazyScreen('Enquiry', () => import('@/features/leads/screens'));
export default EnquiryTab;
