import { lateScreen } from '@/shell/navigation/lateScreen';

const ResetPassword = lateScreen('ResetPasswordScreen', () => import('@/shell/signIn/ResetPasswordScreen'));
export default ResetPassword;
