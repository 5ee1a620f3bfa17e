import { router } from 'expo-router';

export const navigateToLogin = () => router.replace('/sign-in');

export const navigateToResetPassword = () => router.replace('/reset-password');
