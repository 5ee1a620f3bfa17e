/*
 * Compares the finished error texts, not translation keys, so the translations are loaded before
 * the tests run. The first table takes the rules from the settings, the second passes its own
 * rules, and the last test sets the country code itself.
 */
import { growthBookClient } from '@/core/settings/flagClient';
import { updateRemoteTranslations } from '@/i18n/i18n';
import { getPhoneNumberAppendedWithPrefix, validateMobileRegex, validatePhoneByConfig } from './phones';

beforeAll(async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {}); // hides the warning that remote texts can't be loaded
  await updateRemoteTranslations();
});

// In the first row, the prefix and the sequence use up "+91306745", which leaves the six digits
// 123456. The row ending in "a" also leaves six characters, so only the digit check can reject it.
test.each([
  ['+91306745123456', ''],
  ['+9130674512345', 'Remaining Mobile number must be of 6 digits'],
  ['+913067451234567', 'Remaining Mobile number must be of 6 digits'],
  ['0812', 'Mobile number should start with +91'],
  ['+9199', 'Mobile number should continue +91 with (30,31,40,41,51,64,68,69,70,71)'],
  ['+913099', 'Mobile number should continue +9130 with (67,54,32)'],
  ['+9130674512345a', 'Mobile number must contain only digits'],
  ['', ''],
])('under the built-in rules, the phone number "%s" gets the error "%s"', (number, message) => {
  expect(validateMobileRegex(number)).toEqual({ error: message !== '', message });
});

// "+4071" passes because "+4" is taken first and "071" then continues with "07". After "+40", the
// remaining "71" would fail.
test.each([
  ['+4071', { allowPrefix: ['+4', '+40'], sequence: [{ allowed: ['07'] }] }, ''],
  ['081a', { optionalPrefix: ['0'], digitsOnly: true }, '(81a) Mobile number must contain only digits'],
  ['+401234', { allowPrefix: ['+40'], minLength: 6 }, ''],
  ['+40123', { allowPrefix: ['+40'], minLength: 6 }, 'Mobile number must be at least 6 digits'],
  ['08123', { maxLength: 4 }, 'Mobile number must be at most 4 digits'],
  ['anything', undefined, ''],
])('the phone number "%s" under the rules %j gets the error "%s"', (number, rules, message) => {
  expect(validatePhoneByConfig(number, rules).message).toBe(message);
});

test('before a call, the country code is added to a phone number that has none', async () => {
  await growthBookClient.setPayload({
    features: { PREFIX_MOBILE_NUMBER: { defaultValue: { prefix: '+62' } } },
  });
  expect(['812', '+1812', undefined].map(getPhoneNumberAppendedWithPrefix)).toEqual([
    '+62812',
    '+1812',
    '+62',
  ]);
});
