import { dayjs } from '@/core/dates/dates';
import { type PickedDateRange, type PickedTime } from '@/core/store/dateTimePicker';

export type DateEntryType = 'DATE_ONLY' | 'DATE_WITH_TIME' | 'TIME_ONLY' | 'MONTH_SELECTION' | 'DATE_RANGE';

export type TypedEntry =
  | { kind: 'dates'; dates: PickedDateRange }
  | { kind: 'dateAndTime'; dates: PickedDateRange; time: PickedTime; moment: Date }
  | { kind: 'time'; time: PickedTime }
  | { kind: 'month'; month: { fromDate: Date; toDate: Date } };

type Moment = ReturnType<typeof dayjs>;

/** Returns the date or time that a text contains, or undefined if the text doesn't have exactly this format. */
export function parseExactly(text: string, format: string): Moment | undefined {
  // Staff also type "pm" or "p" for the afternoon, but the parser only knows "PM".
  const marked = format.includes('A')
    ? text.replace(/\b([ap])m?\b/i, (_, letter: string) => `${letter.toUpperCase()}M`)
    : text;
  const moment = dayjs(marked, format, true);
  return moment.isValid() ? moment : undefined;
}

/** Returns the date or time that the user has typed, or undefined while the text is incomplete or wrong. */
export function readTypedEntry(text: string, type: DateEntryType, format: string): TypedEntry | undefined {
  if (type === 'DATE_RANGE') return readRange(text, format);
  const moment = parseExactly(text, format);
  if (!moment) return undefined;
  const time = { hours: moment.hour(), minutes: moment.minute() };
  switch (type) {
    case 'TIME_ONLY':
      return { kind: 'time', time };
    case 'MONTH_SELECTION':
      return { kind: 'month', month: wholeMonth(moment.toDate()) };
    case 'DATE_ONLY':
      return { kind: 'dates', dates: { startDate: endOfDay(moment) } };
    case 'DATE_WITH_TIME':
      return {
        kind: 'dateAndTime',
        dates: { startDate: endOfDay(moment) },
        time,
        moment: moment.toDate(),
      };
  }
}

function readRange(text: string, format: string): TypedEntry | undefined {
  const [startText = '', endText = ''] = text.split(' - ');
  const [startFormat = '', endFormat = ''] = format.split(' - ');
  const start = parseExactly(startText, startFormat);
  const end = parseExactly(endText, endFormat);
  return start && end && { kind: 'dates', dates: { startDate: endOfDay(start), endDate: endOfDay(end) } };
}

function endOfDay(moment: Moment): string {
  return moment.endOf('day').toISOString();
}

/** Returns the first and the last instant of the month that contains the date. */
export function wholeMonth(date: Date): { fromDate: Date; toDate: Date } {
  const moment = dayjs(date);
  return { fromDate: moment.startOf('month').toDate(), toDate: moment.endOf('month').toDate() };
}
