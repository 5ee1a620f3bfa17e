import { convertHoursMinutesToTotalMinutes, convertTotalMinutesToHoursMinutes } from './durations';

test('durations are converted between "hours:minutes" and minutes', () => {
  expect(['2:30', '2', ':45', 'soon', ''].map(convertHoursMinutesToTotalMinutes)).toEqual([
    150, 120, 45, 0, 0,
  ]);
  expect([-5, 61.9, 307, 6000].map(convertTotalMinutesToHoursMinutes)).toEqual([
    '00:00',
    '01:01',
    '05:07',
    '100:00',
  ]);
});
