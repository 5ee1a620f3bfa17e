export { ResetPasswordScreen as default } from '@/shell/signIn/ResetPasswordScreen';
