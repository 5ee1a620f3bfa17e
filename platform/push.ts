import * as Notifications from 'expo-notifications';
import { withinTime } from './withinTime';

/** What the sender attached to a message, and what a tap on it hands on. */
export type PushData = Record<string, string>;

const CHANNEL = 'Dealora';

// The library itself shows messages that arrive while the app is open.
Notifications.setNotificationHandler({
  handleNotification: async () => ({
    shouldShowBanner: true,
    shouldShowList: true,
    shouldPlaySound: true,
    shouldSetBadge: false,
  }),
});

// The messaging service may never answer, and a sign-in waits for it.
const TOKEN_LIMIT_MS = 5000;

/** The address under which the messaging service reaches this device; empty when it can't be had in time. */
export async function getPushToken(): Promise<string> {
  const token = await withinTime(TOKEN_LIMIT_MS, Notifications.getDevicePushTokenAsync());
  return typeof token?.data === 'string' ? token.data : '';
}

/** Takes the tap out of the library, which would hand it out again: each is followed once. */
function takeData({ notification }: Notifications.NotificationResponse): PushData | undefined {
  Notifications.clearLastNotificationResponse();
  const data: unknown = notification.request.content.data;
  if (typeof data !== 'object' || data === null) return undefined;
  const texts = Object.entries(data).filter(
    (entry): entry is [string, string] => typeof entry[1] === 'string',
  );
  return Object.fromEntries(texts);
}

/** The notification whose tap started the app. */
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

/** Reports taps on notifications while the app runs. Gives back how to stop. */
export function onNotificationTap(onTap: (data: PushData | undefined) => void): () => void {
  // First of all: who refuses notifications may allow them later, in the system's settings.
  const listener = Notifications.addNotificationResponseReceivedListener(response =>
    onTap(takeData(response)),
  );
  askForNotifications().catch(error => console.warn('Notifications are off:', error));
  return () => listener.remove();
}
