import { type TextKey } from '@/i18n/i18n';

/** Short names, in the order in which dates count them. */
export const weekdays: TextKey[] = [
  'common.datepicker.sun',
  'common.datepicker.mon',
  'common.datepicker.tue',
  'common.datepicker.wed',
  'common.datepicker.thu',
  'common.datepicker.fri',
  'common.datepicker.sat',
];
