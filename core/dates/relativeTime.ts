import { t } from '@/i18n/i18n';
import { type DateValue, dayjs } from './dates';

function wholeUnits(milliseconds: number) {
  return {
    minutes: Math.floor(milliseconds / 60_000),
    hours: Math.floor(milliseconds / 3_600_000),
    days: Math.floor(milliseconds / 86_400_000),
  };
}

/** Returns how long ago a moment was, in words. */
export function getTimeAgo(date: DateValue): string {
  const { minutes, hours, days } = wholeUnits(dayjs().diff(dayjs(date)));
  if (minutes < 1) return t('common.timeAgo.justNow');
  if (minutes < 60) return t('common.timeAgo.minutesAgo', { count: minutes });
  if (hours === 1) return t('common.timeAgo.hourAgo');
  if (hours < 24) return t('common.timeAgo.hoursAgo', { count: hours });
  return days === 1 ? t('common.timeAgo.dayAgo') : t('common.timeAgo.daysAgo', { count: days });
}

/** Returns how long it is until a moment, in words. */
export function getTimeFromNow(date: DateValue): string {
  const milliseconds = dayjs(date).diff(dayjs());
  const { minutes, hours, days } = wholeUnits(milliseconds);
  if (milliseconds <= 0) return t('common.timeAgo.justNow');
  if (minutes < 60) return t('common.timeFromNow.minutes', { count: minutes });
  if (hours === 1) return t('common.timeFromNow.hour');
  if (hours < 24) return t('common.timeFromNow.hours', { count: hours });
  return days === 1 ? t('common.timeFromNow.day') : t('common.timeFromNow.days', { count: days });
}
