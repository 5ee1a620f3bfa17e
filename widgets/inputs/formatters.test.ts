import { lastSecondOf, convertToImageName, removeFormatting, validateMobileText } from './formatters';

test('the input formatters remove separators from numbers', () => {
  expect(removeFormatting('1.234,5')).toBe('12345');
  expect(validateMobileText('+62 812-3456-789012')).toBe('6281234567');
  expect(convertToImageName('photos/today/car.jpg')).toBe('car.jpg');
  expect(convertToImageName('car.jpg')).toBe('car.jpg');
  expect(convertToImageName('photos/')).toBe('');
  expect(convertToImageName('')).toBeUndefined();
});

test('lastSecondOf returns the last second of a day', () => {
  const morning = new Date(2026, 1, 3, 8, 15);
  expect(lastSecondOf(morning)).toEqual(new Date(2026, 1, 3, 23, 59, 59, 0));
  expect(morning.getHours()).toBe(8);
});
