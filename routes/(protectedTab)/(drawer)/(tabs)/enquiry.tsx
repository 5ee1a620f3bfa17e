import { lateScreen } from '@/shell/navigation/lateScreen';

const EnquiryTab = lateScreen('Enquiry', () => import('@/features/leads/screens'));
export default EnquiryTab;
