import { chosen } from '@/backend/chosen';
import { type FlagValues } from '@/backend/records/flags';
import { statuses } from '@/backend/records/leadStatuses';
import { translations } from '@/backend/records/translations';
import { signInApp } from '@/backend/signedInApp';
import { toasts } from '@/backend/toasts';
import { axiosInstance } from '@/core/http/client';
import { Config } from '@/core/settings/config';
import { PREBOOKING_CONFIG_FIELDS, type SwitchKey } from '@/core/settings/switchKeys';
import { createPostPrebookingForm } from '@/features/prebookings/invoice/postPrebookingForm';
import { readRecord } from '@/features/prebookings/source';
import { createPrebookingWizard } from '@/features/prebookings/wizard/createPrebookingWizard';
import { resolveEntry } from '@/features/prebookings/wizard/entry';
import { type WizardKind } from '@/features/prebookings/wizard/manners';
import i18n from '@/i18n/i18n';
import texts from '@/i18n/tables/en.json';
import { asPrebookingFields } from '@/services/zep/prebookingRecord';

jest.mock('expo-router', () => ({}));

// Load the translations, because some fields of the stored records contain translated titles.
i18n.addResourceBundle(i18n.language, 'translation', texts);
i18n.addResourceBundle(i18n.language, 'translation', translations, true, true);

const id = 'prebooking1';

async function openWizard(kind: WizardKind, from: string) {
  const wizard = createPrebookingWizard(resolveEntry({ id, from, isEdit: 'true' }, null, kind), () => {});
  wizard.loadLists();
  await wizard.source.load();
  await wizard.isOpen();
  return wizard;
}

type Wizard = Awaited<ReturnType<typeof openWizard>>;

const saveInWizard = async (kind: WizardKind, from: string) =>
  (await openWizard(kind, from)).onCreatePrebookingClick();

async function saveAfterBooking(from: 'CREATE_INVOICE' | 'CREATE_DELIVERY') {
  const opened = await readRecord('PREBOOKING', id);
  if (opened.error || !opened.data) throw new Error('The sample has changed');
  const form = createPostPrebookingForm(opened.data, { from, isEdit: true }, () => {});
  void form.lists.load();
  form.fillAddresses();
  await form.handleOnSubmit();
}

const forms: [string, () => Promise<void>][] = [
  ['the wizard', () => saveInWizard('NEWER', 'UPDATE_PREBOOKING_FROM_PREBOOKING')],
  ['the older wizard', () => saveInWizard('OLDER', 'UPDATE_PREBOOKING_FROM_PREBOOKING')],
  ['the booking', () => saveInWizard('NEWER', 'CREATE_BOOKING_FROM_PREBOOKING')],
  ['the invoice', () => saveAfterBooking('CREATE_INVOICE')],
  ['the delivery', () => saveAfterBooking('CREATE_DELIVERY')],
];

/**
 * Stored data that the forms would format differently, no longer offer, or don't know. Saving a form must not change
 * it.
 */
const oddities = {
  status: statuses.delivered.id,
  lead_status: statuses.delivered.name,
  invoice_number: 'INV 7',
  invoice_date: '2026-01-31',
  delivery_date: '2026-02-07',
  roadTax: '53317000',
  pre_booking_amount: '5000000.00',
  payment_at_dealership: false,
  allied_business_1_value: '7500000.00',
  discounts: [
    { discount_name: 'Gone', discount_value: '5.000.000', id: 'GONE', actual_value: 5_000_000, since: 2025 },
  ],
  noted_by: 'another app',
};

const person = {
  customer_type_id: '1',
  customer_type: 'Individual',
  gender_id: 'F',
  gender: 'Female',
  date_of_birth: '1990-01-31',
  marital_status_id: 'GONE',
  marital_status: 'Gone',
  hobbies: 'Diving',
  family_children: '2',
  personal_interests: 'Boats',
};

const switches: (SwitchKey | 'nothing')[] = [
  'nothing',
  'TAX_FIELDS',
  'CHARGES_FIELDS',
  'DISCOUNT_FIELDS',
  ...Object.values(PREBOOKING_CONFIG_FIELDS).map(field => `PREBOOKING_${field}` as const),
];

test.each(switches)(
  "opening and saving a sale doesn't change its data (switched off in the settings: %s)",
  async lacking => {
    const { records } = await signInApp('general', { [lacking]: false });
    const record = records.prebookings.find(({ _id }) => _id === id);
    if (!record) throw new Error('The sample has changed');
    const copy = () => JSON.parse(JSON.stringify(record));
    const request = jest.spyOn(axiosInstance, 'request');
    for (const customer of [{}, person]) {
      // A booking contains the phone number and the email address twice, and its price in the number format of this
      // market.
      const booked = { Phone: record.phone, Email: record.email, base_price: '489.700.000' };
      Object.assign(record, oddities, customer, booked);
      const before = copy();
      for (const [name, save] of forms) {
        toasts.length = 0;
        await save();
        expect([name, toasts]).toEqual([name, [expect.stringMatching(/^success/)]]);
        expect([name, copy()]).toEqual([name, before]);
        // The local back end keeps what isn't sent, but each request must contain the whole sale.
        expect(request.mock.calls).toContainEqual([
          expect.objectContaining({ data: expect.objectContaining({ noted_by: 'another app' }) }),
        ]);
        request.mockClear();
      }
    }
  },
);

test('a draft of a pre-booking keeps the values of fields that its form no longer shows', async () => {
  const hidden = ['TAX_FIELDS', 'PREBOOKING_QUANTITY', 'PREBOOKING_COMMENT', 'PREBOOKING_OTP_VERIFICATION'];
  const { records } = await signInApp('general', Object.fromEntries(hidden.map(name => [name, false])));
  const draft = {
    ...records.prebookings[0],
    ...oddities,
    ...{ _id: 'draft9', draft_id: 'draft9', kind: 'prebooking' as const, userName: 'general' },
    submitted_on: '2026-01-31',
  };
  records.drafts.set('draft9', draft);
  const wizard = createPrebookingWizard(resolveEntry({ id: 'draft9', from: 'DRAFT_SCREEN' }, null), () => {});
  await wizard.source.load();
  await wizard.onSaveAsDraftClick();
  expect(toasts).toEqual([expect.stringMatching(/^success/)]);
  expect(records.drafts.get('draft9')).not.toBe(draft);
  expect(asPrebookingFields(records.drafts.get('draft9'))).toEqual(asPrebookingFields(draft));
});

test('saving a draft of a pre-booking adds the default values that the form shows', async () => {
  const { records } = await signInApp('manager');
  const [found] = records.leads;
  if (!found) throw new Error('The sample has changed');
  const draft = {
    _id: 'draft9',
    kind: 'prebooking' as const,
    userName: 'manager',
    submitted_on: '2026-01-31',
  };
  records.drafts.set('draft9', { ...draft, lead_id: found._id });
  const wizard = createPrebookingWizard(resolveEntry({ id: 'draft9', from: 'DRAFT_SCREEN' }, null), () => {});
  await wizard.source.load();
  await wizard.onSaveAsDraftClick();
  const shown = { prebooking_payer_name: '', want_to_exchange: 0, isSameAsBillingAddress: true };
  expect(records.drafts.get('draft9')).toMatchObject(shown);
});

const gone = { discount_name: 'Gone', discount_value: '5.000.000', id: 'GONE', actual_value: 1 };

type Case = {
  flags?: FlagValues;
  stored?: object;
  change: (wizard: Wizard) => void;
  /** All fields of the record that are different after saving */
  changed: object;
};

test.each<[string, Case]>([
  [
    'changing a charge keeps a discount that is no longer offered',
    {
      stored: { discounts: [gone] },
      change: ({ pricingDetails, onPricingDetailsChange }) =>
        onPricingDetailsChange(
          'APPLIED_CHARGES',
          pricingDetails.read().appliedCharges.map(row => ({ ...row, actual_value: '20000000' })),
        ),
      changed: {
        charges: [
          { charges_name: 'BBN-KB', charges_value: '20.000.000', id: 'BBN', actual_value: '20000000' },
        ],
        totalPrice: 558_017_000,
        totalPriceWithoutTax: 504_700_000,
      },
    },
  ],
  [
    'choosing another colour and then the original one leaves the pre-booking unchanged',
    {
      stored: { with_car_reservation: 1 },
      change({ vehicleDetails, onVehicleDetailsChange }) {
        const { colorValue } = vehicleDetails.read();
        onVehicleDetailsChange('COLOR_VALUE', chosen('MRD', 'Ruby Red'));
        if (colorValue) onVehicleDetailsChange('COLOR_VALUE', colorValue);
      },
      changed: {},
    },
  ],
  [
    'choosing another model clears the variant even if the form hides it',
    {
      flags: { PREBOOKING_VARIANT: false, PREBOOKING_COLOR: false, PREBOOKING_STEP_CONFIG: [1, 3] },
      stored: { factory_order: true, totalPrice: undefined, base_price: undefined },
      change: ({ onVehicleDetailsChange }) => onVehicleDetailsChange('MODEL_VALUE', chosen('ARN', 'Aruna')),
      changed: {
        ...{
          model_code: 'ARN',
          model: 'Aruna',
          variant_code: null,
          variant: null,
          color_code: null,
          color: null,
        },
        ...{ factory_order: false, snp_order_number: '', vin_number_data: [] },
        // The agreed taxes, charges and discounts stay, but their amounts are 0 while the new model has no price.
        ...{ base_price: '0', totalPriceWithoutTax: null },
        taxes: [{ taxes_name: 'PPN', taxes_value: '0', taxes_percentage: 11, id: 'PPN', actual_value: 11 }],
      },
    },
  ],
  [
    'a car from the stock keeps its SNP when its reservation is removed',
    {
      stored: { with_car_reservation: 1 },
      change: ({ onVehicleDetailsChange }) => onVehicleDetailsChange('WITH_CAR_RESERVATION', false),
      changed: { with_car_reservation: 0 },
    },
  ],
  [
    "if the customer isn't a company, changing the customer type keeps only the first VIN",
    {
      stored: person,
      change: ({ onCustomerInformationChange }) =>
        onCustomerInformationChange('CUSTOMER_TYPE_VALUE', chosen('1737539359568', 'Fleet')),
      changed: {
        customer_type_id: '1737539359568',
        customer_type: 'Fleet',
        marital_status_id: null,
        marital_status: null,
        hobbies: null,
        family_children: null,
        personal_interests: null,
        vin_number_data: ['MHKDMR26N0901010'],
      },
    },
  ],
  [
    'an additional product that is deselected and selected again keeps its hidden amount',
    {
      flags: { PREBOOKING_ALLIED_BUSINESS_AMOUNT: false },
      change({ onAlliedBusinessChange }) {
        const slip = { index: 0, keepsAmount: true, keepsComment: false };
        onAlliedBusinessChange('TOGGLE_PRESS', slip);
        onAlliedBusinessChange('TOGGLE_PRESS', slip);
      },
      changed: { allied_business_1_review: 'N/A' },
    },
  ],
])('%s', async (_, { flags, stored, change, changed }) => {
  const { records } = await signInApp('manager', { PREBOOKING_STOCK_DETAILS: false, ...flags });
  const record = records.prebookings.find(({ _id }) => _id === id);
  if (!record) throw new Error('The sample has changed');
  Object.assign(record, stored);
  const before = JSON.parse(JSON.stringify(record));
  const wizard = await openWizard('NEWER', 'UPDATE_PREBOOKING_FROM_PREBOOKING');
  change(wizard);
  await wizard.onCreatePrebookingClick();
  expect(toasts).toEqual([expect.stringMatching(/^success/)]);
  expect(JSON.parse(JSON.stringify(record))).toEqual({ ...before, ...changed });
});

test('if a pre-booking has no customer type, its form shows the customer type of the lead', async () => {
  const hidden = { PREBOOKING_CUSTOMER_TYPE: false, PREBOOKING_WANT_TO_EXCHANGE_TOGGLE: false };
  const { records } = await signInApp('manager', hidden);
  const record = records.prebookings.find(({ _id }) => _id === id);
  const lead = records.leads.find(({ _id }) => _id === record?.lead_id);
  if (!record || !lead) throw new Error('The sample has changed');
  Object.assign(lead, {
    customer_type_id: '2',
    customer_type: 'Corporate',
    buyer_type_id: Config.BUYER_TYPE_EXCHANGE_ID,
  });
  for (const name of ['customer_type_id', 'customer_type', 'want_to_exchange'])
    Reflect.deleteProperty(record, name);
  const { customerInformation, vehicleDetails } = await openWizard(
    'OLDER',
    'UPDATE_PREBOOKING_FROM_PREBOOKING',
  );
  expect(customerInformation.read()).toMatchObject({ corporateName: 'PT Samudra Niaga', quantity: '3' });
  expect(vehicleDetails.read()).toMatchObject({ wantToExchange: true, exchangeVehicleYear: '2019' });
});
