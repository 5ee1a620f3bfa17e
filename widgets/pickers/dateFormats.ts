import { getValueFromGrowthBook } from '@/core/settings/remoteSettings';
import { type DateEntryType } from './typedEntry';

/** The operator may change the formats while the app runs, so they are read anew each time. */
export function typedFormat(type: DateEntryType): string {
  const formats = getValueFromGrowthBook('DATE_FORMAT');
  switch (type) {
    case 'DATE_ONLY':
      return formats.DATE || 'YYYY-MM-DD';
    case 'TIME_ONLY':
      return formats.TIME || 'hh:mm A';
    case 'MONTH_SELECTION':
      return formats.MONTH_SELECTION || 'MM/YYYY';
    case 'DATE_RANGE':
      return formats.START_END_DATE_RANGE || 'DD/MM/YYYY - DD/MM/YYYY';
    case 'DATE_WITH_TIME':
      return formats.DATE_WITH_TIME || 'hh:mm A, YYYY-MM-DD';
  }
}

/** The date dialog writes dates with hyphens. */
export function dialogDateFormat(): string {
  return typedFormat('DATE_ONLY').replaceAll('/', '-');
}

/** The language of calendars and weekday names; English when the setting names none that exists. */
export function calendarLocale(): string {
  try {
    return Intl.getCanonicalLocales(getValueFromGrowthBook('APP_LOCALE'))[0] ?? 'en';
  } catch {
    return 'en';
  }
}
