import { typedRate } from '@/core/values/numbers';
import { stepFault } from './emiRules';
import { typedAmount, typedMonths, withoutLeadingZeros } from './loanTexts';

test.each([
  ['an amount with its separators', typedAmount('1.250.000', '', 2000000), '1250000'],
  ['0 in an empty field', typedAmount('0', ''), ''],
  ['an amount beyond the maximum', typedAmount('20000000', '2000000', 2000000), '2000000'],
  ['months beyond the maximum', typedMonths('361', '36', 60), '36'],
  ['a rate with a comma', withoutLeadingZeros(typedRate('01,5', '0', 30)), '1.5'],
  ['a rate below one', withoutLeadingZeros(typedRate('0.5', '0.', 30)), '0.5'],
])('a loan calculator field accepts or corrects %s', (_, text, expected) => expect(text).toBe(expected));

test('each step of the loan calculator refuses input that can’t be calculated', () => {
  const loan = { vehicleCost: '100', downPayment: '100', durationMonths: '12', interestRate: '.' };
  expect(stepFault('vehicleCost', { ...loan, vehicleCost: '' })).toMatch('enterValidCostOfTheVehicle');
  expect(stepFault('downPayment', { ...loan, downPayment: '0' })).toMatch('enterValidDownPayment');
  expect(stepFault('downPayment', { ...loan, vehicleCost: '99' })).toMatch('downPaymentCannotBeGreater');
  expect(stepFault('downPayment', loan)).toBeUndefined();
  expect(stepFault('duration', { ...loan, durationMonths: '0' })).toMatch('enterValidDuration');
  expect(stepFault('interestRate', loan)).toMatch('enterValidInterestRate');
});
