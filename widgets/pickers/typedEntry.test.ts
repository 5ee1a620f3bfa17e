import { dayjs } from '@/core/dates/dates';
import { typeDate, appliedDates, type DateSelection } from './dateSelection';
import { readTypedEntry, type DateEntryType } from './typedEntry';

const endOf = (day: string) => dayjs(day).endOf('day').toISOString();

test.each<[DateEntryType, string, string, unknown]>([
  ['DATE_ONLY', 'DD/MM/YYYY', '15/03/2024', { kind: 'dates', dates: { startDate: endOf('2024-03-15') } }],
  ['DATE_ONLY', 'DD/MM/YYYY', '15/3/2024', undefined],
  ['DATE_ONLY', 'DD/MM/YYYY', '31/02/2024', undefined],
  ['TIME_ONLY', 'hh:mm A', '12:15 AM', { kind: 'time', time: { hours: 0, minutes: 15 } }],
  ['TIME_ONLY', 'hh:mm A', '12:30 PM', { kind: 'time', time: { hours: 12, minutes: 30 } }],
  ['TIME_ONLY', 'hh:mm A', '07:05 pm', { kind: 'time', time: { hours: 19, minutes: 5 } }],
  ['TIME_ONLY', 'hh:mm A', '07:05 P', { kind: 'time', time: { hours: 19, minutes: 5 } }],
  ['TIME_ONLY', 'HH:mm', '19:05', { kind: 'time', time: { hours: 19, minutes: 5 } }],
  [
    'DATE_WITH_TIME',
    'YYYY-MM-DD hh:mm A',
    '2024-03-15 09:30 am',
    {
      kind: 'dateAndTime',
      dates: { startDate: endOf('2024-03-15') },
      time: { hours: 9, minutes: 30 },
      moment: new Date(2024, 2, 15, 9, 30),
    },
  ],
  ['DATE_WITH_TIME', 'hh:mm A, YYYY-MM-DD', '09:30 AM, 15-03-2024', undefined],
  [
    'MONTH_SELECTION',
    'YYYY-MM',
    '2024-02',
    {
      kind: 'month',
      month: { fromDate: new Date(2024, 1, 1), toDate: new Date(2024, 1, 29, 23, 59, 59, 999) },
    },
  ],
  [
    'DATE_RANGE',
    'DD/MM/YYYY - DD/MM/YYYY',
    '20/03/2024 - 10/03/2024',
    { kind: 'dates', dates: { startDate: endOf('2024-03-20'), endDate: endOf('2024-03-10') } },
  ],
  ['DATE_RANGE', 'DD/MM/YYYY - DD/MM/YYYY', '20/03/2024 - 10/03', undefined],
])('a %s field with the format %s reads the text "%s" as %j', (type, format, text, entry) => {
  expect(readTypedEntry(text, type, format)).toEqual(entry);
});

const day = (date: number) => new Date(2024, 2, date);
const range: DateSelection = { fromDate: new Date(2024, 2, 10, 15), toDate: day(20) };

test.each([
  ['31-02-2024', 'FROM', 'common.datepicker.invalidDate'],
  ['31022024', 'FROM', 'common.datepicker.invalidDate'],
  ['3-02-2024', 'FROM', undefined],
  ['21-03-2024', 'FROM', 'common.datepicker.startDateShoulbeLessThanEndDate'],
  ['09-03-2024', 'TO', 'common.datepicker.endDateShuoldbeGreaterThanStartDate'],
] as const)('typing %s into the %s box of a date range leaves the range unchanged', (text, box, error) => {
  expect(typeDate(text, 'DD-MM-YYYY', box, 'range', range)).toEqual(error ? { error } : {});
});

test.each(['10-03-2024', '10032024'])(
  'the end date %s is accepted if the date range starts on the same day',
  text => {
    expect(typeDate(text, 'DD-MM-YYYY', 'TO', 'range', range)).toEqual({
      selection: { ...range, toDate: day(10) },
    });
  },
);

const now = day(5);

test.each<['single' | 'range', DateSelection, unknown]>([
  ['single', {}, { startDate: now, endDate: now }],
  ['range', { toDate: day(8) }, { startDate: now, endDate: now }],
  ['range', { fromDate: day(8) }, { startDate: day(8), endDate: day(8) }],
  ['range', { fromDate: day(8), toDate: day(7) }, undefined],
])('in the date dialog (%s mode) with the dates %j, "Apply" confirms %j', (mode, selection, dates) => {
  expect(appliedDates(selection, mode, now)).toEqual(dates);
});
