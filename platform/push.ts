import * as Notifications from 'expo-notifications';

/** The address under which the messaging service reaches this device. */
export async function getPushToken(): Promise<string> {
  const token = await Notifications.getDevicePushTokenAsync();
  return typeof token.data === 'string' ? token.data : '';
}
