import { statuses } from '@/backend/records/leadStatuses';
import { translations } from '@/backend/records/translations';
import { signInApp } from '@/backend/signedInApp';
import { toasts } from '@/backend/toasts';
import { PREBOOKING_CONFIG_FIELDS, type SwitchKey } from '@/core/settings/switchKeys';
import { createPostPrebookingForm } from '@/features/prebookings/invoice/postPrebookingForm';
import { readRecord } from '@/features/prebookings/source';
import { createWizard } from '@/features/prebookings/wizard/createWizard';
import { resolveEntry } from '@/features/prebookings/wizard/entry';
import { type WizardKind } from '@/features/prebookings/wizard/manners';
import i18n from '@/i18n/i18n';
import texts from '@/i18n/tables/en.json';

jest.mock('expo-router', () => ({}));

// Records hold some titles as texts.
i18n.addResourceBundle(i18n.language, 'translation', texts);
i18n.addResourceBundle(i18n.language, 'translation', translations, true, true);

const id = 'prebooking1';

async function saveInWizard(kind: WizardKind, from: string) {
  const wizard = createWizard(resolveEntry({ id, from, isEdit: 'true' }, null, kind), () => {});
  wizard.loadLists();
  await wizard.source.ask();
  await wizard.onCreatePrebookingClick();
}

async function saveAfterBooking(from: 'CREATE_INVOICE' | 'CREATE_DELIVERY') {
  const opened = await readRecord('PREBOOKING', id);
  if (opened.error || !opened.data) throw new Error('The sample has changed');
  const form = createPostPrebookingForm(opened.data, { from, isEdit: true }, () => {});
  void form.lists.ask();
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

/** What forms read in another way than it is written, no longer offer, or don't know */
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
  with_car_reservation: '0',
  scrapping_program: '1',
  scrap_own_car: '0',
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

test.each(switches)('what is opened and saved stays as it is stored: the forms lack %s', async lacking => {
  const { records } = await signInApp('general', { [lacking]: false });
  const record = records.prebookings.find(({ _id }) => _id === id);
  if (!record) throw new Error('The sample has changed');
  const copy = () => JSON.parse(JSON.stringify(record));
  for (const customer of [{}, person]) {
    // Bookings hold the contacts twice.
    Object.assign(record, oddities, customer, { Phone: record.phone, Email: record.email });
    const before = copy();
    for (const [name, save] of forms) {
      toasts.length = 0;
      await save();
      expect([name, toasts]).toEqual([name, [expect.stringMatching(/^success/)]]);
      expect([name, copy()]).toEqual([name, before]);
    }
  }
});
