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
import { prefillCustomerDetailsFromEnquiryDetails } from './storedCustomer';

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
  ['accepts a complete person', {}, undefined],
  ['refuses a blank first name', { customerFirstName: '  ' }, 'customerFirstName'],
  [
    'refuses a customer without an email address and a phone number',
    { email: '' },
    'enterEmailAndPhoneNumber',
  ],
  ['refuses an invalid email address', { email: 'ayu' }, 'enterValidEmail'],
  ['refuses a company without a quantity', { customerTypeValue: company, quantity: '' }, 'quantity'],
  ['refuses a company with the quantity 0', { customerTypeValue: company, quantity: '00' }, 'zeroQuantity'],
  [
    'refuses a company with an invalid email address',
    { customerTypeValue: company, corporateEmail: 'x' },
    'corporateValidEmail',
  ],
  [
    'accepts a company whose email address ends with a blank',
    { customerTypeValue: company, corporateEmail: 'info@example.com ' },
    undefined,
  ],
  ['refuses a person without hobbies', { leisureActivitiesHobbies: '' }, 'leisureActivityHobbies'],
  [
    'accepts a fleet customer without a gender and a quantity',
    { customerTypeValue: fleet, genderValue: null, quantity: '' },
    undefined,
  ],
])('the customer step of a pre-booking %s', (_, changes, error) => {
  expect(validateCustomerInformation({ ...customer, ...changes }, createFieldRules())).toBe(!error);
  expect(toasts.map(text => text.split('.').at(-1))).toEqual(error ? [error] : []);
  expect(dismissed).toEqual(error ? [] : ['what-the-form-lacks']);
});

test('a pre-booking is sent with only the fields that belong to its customer type', () => {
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

test.each([
  {
    title: "the company's own phone number and email address",
    lead: { corporate_phone_number: '0215551', corporate_email: 'office@example.com' },
    company: { corporateMobileNumber: '0215551', corporateEmail: 'office@example.com' },
  },
  {
    title: "those of its contact if the enquiry lacks the company's own",
    lead: { corporate_phone_number: '', corporate_email: undefined },
    company: { corporateMobileNumber: '0812', corporateEmail: 'ayu@surat.example' },
  },
])('the pre-booking of a company starts with $title', ({ lead, company }) => {
  const contact = { _id: 'A', customer_type_id: '2', customer_type: 'Corporate' };
  const enquiry = { ...contact, Phone: '0812', Email: 'ayu@surat.example', ...lead };
  expect(prefillCustomerDetailsFromEnquiryDetails(enquiry, customer)).toMatchObject(company);
});
