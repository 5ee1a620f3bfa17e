import { lazyScreen } from '@/shell/navigation/lazyScreen';

const ResetPassword = lazyScreen('ResetPasswordScreen', () => import('@/shell/signIn/ResetPasswordScreen'));
export default ResetPassword;
