// A browser receives no notifications.

export type PushData = Record<string, string>;

export const getPushToken = async (): Promise<string> => '';

export const takeLaunchNotification = (): { data?: PushData } | undefined => undefined;

export const onNotificationTap = (_onTap: (data: PushData | undefined) => void) => () => {};
