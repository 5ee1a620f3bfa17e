import { router } from 'expo-router';
import { useEffect } from 'react';
import { store } from '@/core/store/store';
import { handleNotificationNavigation } from '@/features/notifications/notificationNavigation';
import { onNotificationTap, type PushData } from '@/platform/push';

function followTap(data: PushData | undefined) {
  if (store.getState().auth.cookie) handleNotificationNavigation(data);
  else router.replace('/sign-in');
}

/** Opens the page that a tapped notification is about. */
export function PushNotificationController() {
  useEffect(() => onNotificationTap(followTap), []);
  return null;
}
