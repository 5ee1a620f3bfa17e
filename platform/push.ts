import * as Notifications from 'expo-notifications';
import { withinTime } from './withinTime';

/** Data that the sender attached to a notification. The app receives it when the notification is tapped. */
export type PushData = Record<string, string>;

const CHANNEL = 'Dealora';

// Without this handler, the library hides notifications that arrive while the app is open.
Notifications.setNotificationHandler({
  handleNotification: async () => ({
    shouldShowBanner: true,
    shouldShowList: true,
    shouldPlaySound: true,
    shouldSetBadge: false,
  }),
});

// Time limit for the token: the sign-in waits for it, and the messaging service may never respond.
const TOKEN_LIMIT_MS = 5000;

/**
 * Returns the token that identifies this device when a notification is sent to it. Empty if the messaging service
 * doesn't respond in time.
 */
export async function getPushToken(): Promise<string> {
  const token = await withinTime(TOKEN_LIMIT_MS, Notifications.getDevicePushTokenAsync());
  return typeof token?.data === 'string' ? token.data : '';
}

/**
 * Returns the data of a tapped notification. Also clears the tap in the library, which would otherwise report it again.
 */
function takeData({ notification }: Notifications.NotificationResponse): PushData | undefined {
  Notifications.clearLastNotificationResponse();
  const data: unknown = notification.request.content.data;
  if (typeof data !== 'object' || data === null) return undefined;
  const texts = Object.entries(data).filter(
    (entry): entry is [string, string] => typeof entry[1] === 'string',
  );
  return Object.fromEntries(texts);
}

/** Returns the notification that the user tapped to start the app, if any. */
export function takeLaunchNotification(): { data?: PushData } | undefined {
  const response = Notifications.getLastNotificationResponse();
  return response ? { data: takeData(response) } : undefined;
}

async function askForNotifications(): Promise<void> {
  await Notifications.setNotificationChannelAsync(CHANNEL, {
    name: CHANNEL,
    importance: Notifications.AndroidImportance.MAX,
    vibrationPattern: [0, 250, 250, 250],
  });
  const { status } = await Notifications.getPermissionsAsync();
  if (status !== 'granted') await Notifications.requestPermissionsAsync();
}

/** Calls back when a notification is tapped while the app is running. Returns a function that removes the listener. */
export function onNotificationTap(onTap: (data: PushData | undefined) => void): () => void {
  // Listen even if the user refuses notifications, because they may allow them later in the system's settings.
  const listener = Notifications.addNotificationResponseReceivedListener(response =>
    onTap(takeData(response)),
  );
  askForNotifications().catch(error => console.warn('Notifications are off:', error));
  return () => listener.remove();
}
