import { isInAfternoon, movedTo, readTime, type TypedTime, written } from './typedTime';

const type = (hours: string, half: 'AM' | 'PM' = 'AM', minutes = '05'): TypedTime => ({
  hours,
  minutes,
  isAfternoon: half === 'PM',
});

test('the user can type every hour of the day on a 12-hour and a 24-hour clock', () => {
  for (let hour = 0; hour < 24; hour += 1) {
    const time = { hours: hour, minutes: 5 };
    const half = hour < 12 ? 'AM' : 'PM';
    const onDial = String(hour % 12 || 12);
    for (const text of [onDial, onDial.padStart(2, '0')]) {
      expect(readTime(type(text, half), false)).toEqual(time);
    }
    for (const text of [String(hour), String(hour).padStart(2, '0')]) {
      expect(readTime(type(text), true)).toEqual(time);
    }
    expect([true, false].map(is24 => readTime(written(time, is24), is24))).toEqual([time, time]);
  }
});

test('the time picker rejects typed text that isn’t a valid time', () => {
  for (const hours of ['', '24', '-1', '1.', 'x']) {
    expect([true, false].map(is24 => readTime(type(hours), is24))).toEqual([undefined, undefined]);
  }
  expect(['', '60'].map(minutes => readTime(type('9', 'AM', minutes), true))).toEqual([undefined, undefined]);
});

test('typing the hour 14 on a 12-hour clock selects PM', () => {
  expect([type('14'), type('0', 'PM'), type('', 'PM')].map(isInAfternoon)).toEqual([true, false, true]);
  expect(readTime(type('14'), false)?.hours).toBe(14);
  expect(readTime(movedTo(false, type('14')), false)?.hours).toBe(2);
  expect(readTime(movedTo(true, type('00')), false)?.hours).toBe(12);
  expect(movedTo(true, type('9')).hours).toBe('9');
});
