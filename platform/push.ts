import * as Notifications from 'expo-notifications';
import { withinTime } from './withinTime';

/** The data that the sender attached to a message, and that a tap on the message passes on. */
export type PushData = Record<string, string>;

const CHANNEL = 'Dealora';

// Lets the library show messages that arrive while the app is open.
Notifications.setNotificationHandler({
  handleNotification: async () => ({
    shouldShowBanner: true,
    shouldShowList: true,
    shouldPlaySound: true,
    shouldSetBadge: false,
  }),
});

// Time limit, because the messaging service may never respond, and a sign-in waits for the token.
const TOKEN_LIMIT_MS = 5000;

/**
 * Returns the token with which the messaging service reaches this device. Empty if the service doesn't respond in time.
 */
export async function getPushToken(): Promise<string> {
  const token = await withinTime(TOKEN_LIMIT_MS, Notifications.getDevicePushTokenAsync());
  return typeof token?.data === 'string' ? token.data : '';
}

/**
 * Returns the data of a tapped notification, and removes the tap from the library, which would otherwise report it
 * again.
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

/** Returns the notification whose tap has started the app. */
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
