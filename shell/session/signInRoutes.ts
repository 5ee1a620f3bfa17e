import { router } from 'expo-router';
import { toast } from '@/core/screen/toast';

/** What was said before is settled, or not for the eyes of whoever signs in next. */
export function navigateToLogin() {
  toast.dismiss();
  router.replace('/sign-in');
}

export const navigateToResetPassword = () => router.replace('/reset-password');
