import { typedRate } from '@/core/values/numbers';
import { stepFault } from './emiRules';
import { typedAmount, typedMonths, withoutLeadingZeros } from './loanTexts';

test.each([
  ['accepts an amount with thousands separators', typedAmount('1.250.000', '', 2000000), '1250000'],
  ['refuses 0 as the first digit of an amount', typedAmount('0', ''), ''],
  [
    'refuses a digit that makes an amount exceed the maximum',
    typedAmount('20000000', '2000000', 2000000),
    '2000000',
  ],
  ['refuses a digit that makes the number of months exceed the maximum', typedMonths('361', '36', 60), '36'],
  ['accepts an interest rate with a decimal comma', withoutLeadingZeros(typedRate('01,5', '0', 30)), '1.5'],
  ['accepts an interest rate below one percent', withoutLeadingZeros(typedRate('0.5', '0.', 30)), '0.5'],
])('the loan calculator %s', (_, text, expected) => expect(text).toBe(expected));

test('each step of the loan calculator reports an empty or invalid value', () => {
  const loan = { vehicleCost: '100', downPayment: '100', durationMonths: '12', interestRate: '.' };
  expect(stepFault('vehicleCost', { ...loan, vehicleCost: '' })).toMatch('enterValidCostOfTheVehicle');
  expect(stepFault('downPayment', { ...loan, downPayment: '0' })).toMatch('enterValidDownPayment');
  expect(stepFault('downPayment', { ...loan, vehicleCost: '99' })).toMatch('downPaymentCannotBeGreater');
  expect(stepFault('downPayment', loan)).toBeUndefined();
  expect(stepFault('duration', { ...loan, durationMonths: '0' })).toMatch('enterValidDuration');
  expect(stepFault('interestRate', loan)).toMatch('enterValidInterestRate');
});
