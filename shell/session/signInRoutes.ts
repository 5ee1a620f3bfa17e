import { router } from 'expo-router';
import { toast } from '@/core/screen/toast';

/** Opens the sign-in screen. Dismisses all toasts first, because they are outdated or not meant for the next user. */
export function navigateToLogin() {
  toast.dismiss();
  router.replace('/sign-in');
}

export const navigateToResetPassword = () => router.replace('/reset-password');
