import { type TextKey } from '@/i18n/i18n';

/** Short names of the weekdays, in the order of `dayjs().day()`: Sunday is 0. */
export const weekdays: TextKey[] = [
  'common.datepicker.sun',
  'common.datepicker.mon',
  'common.datepicker.tue',
  'common.datepicker.wed',
  'common.datepicker.thu',
  'common.datepicker.fri',
  'common.datepicker.sat',
];
