import { chosen } from '@/backend/chosen';
import { type FlagValues } from '@/backend/records/flags';
import { dismissed, toasts } from '@/backend/toasts';
import { type SelectionValue } from '@/core/values/selection';
import { createFieldRules } from '@/features/prebookings/fieldRules';
import { answer, configure } from '@/services/testing/cannedAnswers';
import { asPrebookingFields } from '@/services/zep/prebookingRecord';
import { generateCustomerDetailsPayload } from './customerPayload';
import { validateCustomerInformation } from './customerRules';
import { type CustomerInformationType, initialCustomerInformation } from './customerState';

const company = chosen('2');
const fleet = chosen('1737539359568');

const customer: CustomerInformationType = {
  ...initialCustomerInformation,
  customerFirstName: 'Ayu',
  email: 'ayu@surat.example',
  corporateName: 'PT Ayu',
  quantity: '3',
  genderValue: chosen('F'),
  leisureActivitiesHobbies: 'Diving',
};

const field = (name: string): FlagValues => ({
  [`PREBOOKING_${name}`]: true,
  [`PREBOOKING_${name}_MANDATORY`]: true,
});
const asked = {
  ...field('QUANTITY'),
  ...field('GENDER'),
  ...field('LEISURE_ACTIVITY_HOBBIES'),
  PREBOOKING_FIRST_NAME_MANDATORY: true,
  PREBOOKING_EMAIL_OR_PHONE_MANDATORY: true,
};

beforeEach(async () => {
  await configure(asked);
  answer(() => ({ body: {} }));
});

test.each<[string, Partial<CustomerInformationType>, string | undefined]>([
  ['a person', {}, undefined],
  ['a first name that is blank', { customerFirstName: '  ' }, 'customerFirstName'],
  ['a customer without email and phone', { email: '' }, 'enterEmailAndPhoneNumber'],
  ['an invalid email', { email: 'ayu' }, 'enterValidEmail'],
  ['a company without a quantity', { customerTypeValue: company, quantity: '' }, 'quantity'],
  ['a company with the quantity 0', { customerTypeValue: company, quantity: '00' }, 'zeroQuantity'],
  [
    'an invalid email of a company',
    { customerTypeValue: company, corporateEmail: 'x' },
    'corporateValidEmail',
  ],
  ['a person without hobbies', { leisureActivitiesHobbies: '' }, 'leisureActivityHobbies'],
  [
    'a fleet, which needs no further data',
    { customerTypeValue: fleet, genderValue: null, quantity: '' },
    undefined,
  ],
])('the customer step checks %s', (_, changes, error) => {
  expect(validateCustomerInformation({ ...customer, ...changes }, createFieldRules())).toBe(!error);
  expect(toasts.map(text => text.split('.').at(-1))).toEqual(error ? [error] : []);
  expect(dismissed).toEqual(error ? [] : ['what-the-form-lacks']);
});

test('only the fields for the chosen type of customer are sent', () => {
  const sent = (customerTypeValue: SelectionValue | null) =>
    asPrebookingFields(
      generateCustomerDetailsPayload({ ...customer, customerTypeValue }, createFieldRules()),
    );
  const names = { first_name: 'Ayu', middle_name: '', last_name: '', email: 'ayu@surat.example' };
  const gender = { gender: 'F', gender_id: 'F' };
  expect(sent(null)).toEqual({ ...names, ...gender, hobbies: 'Diving' });
  expect(sent(fleet)).toEqual({ ...names, ...gender });
  expect(sent(company)).toMatchObject({ ...names, corporate_name: 'PT Ayu', quantity: 3 });
  expect(sent(company)).not.toHaveProperty('gender');
});
