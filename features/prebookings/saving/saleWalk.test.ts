import { type FlagValues } from '@/backend/records/flags';
import { statuses } from '@/backend/records/leadStatuses';
import { translations } from '@/backend/records/translations';
import { signInApp } from '@/backend/signedInApp';
import { watchNetwork } from '@/backend/watchNetwork';
import i18n from '@/i18n/i18n';
import texts from '@/i18n/tables/en.json';
import { type PrebookingAddress, type PrebookingFields } from '@/services/zep/prebookingRecord';
import { type Random, walk, type Walked } from '@/widgets/form/testing/walk';
import { openAfterBooking, openOnePage, openWizard, type SaleForm } from './testing/saleForms';
import { contradictions, sampleVehicle, sell, fieldGroupsOf } from './testing/sampleSale';

jest.mock('expo-router', () => ({}));
jest.mock('@/platform/documentPicker', () => ({}));

// Load the translations, because some fields of the stored records contain translated titles.
i18n.addResourceBundle(i18n.language, 'translation', texts);
i18n.addResourceBundle(i18n.language, 'translation', translations, true, true);

/** The first seed and the number of sales. For a long walk, run `SEED=7 SALES=500 npx jest saleWalk`. */
const firstSeed = Number(process.env.SEED ?? 72);
const sales = Number(process.env.SALES ?? 15);

type Market = { who: string; isOlder?: boolean; flags?: FlagValues };

async function begin({ who, isOlder, flags }: Market) {
  const backend = await signInApp(who, {
    INVOICE_DATE_MANDATORY: false,
    INVOICE_NUMBER_MANDATORY: false,
    ACTUAL_DELIVERY_DATE_MANDATORY: false,
    PREBOOKING_OTP_VERIFICATION: false,
    // Hides one of the two currency fields, because the record stores only one currency.
    PREBOOKING_PAYMENT_CURRENCY: false,
    ...flags,
  });
  const { catalogue, leads, prebookings } = backend.records;
  const sample = prebookings.find(({ _id }) => _id === 'prebooking1');
  const lead = leads.find(({ _id }) => _id === sample?.lead_id);
  if (!sample || !lead) throw new Error('The sample has changed');
  return {
    backend,
    catalogue,
    lead,
    sample,
    first: structuredClone(sample),
    isOlder,
    who,
    quiet: watchNetwork(backend),
  };
}

type Begun = Awaited<ReturnType<typeof begin>>;

/**
 * Creates a random walk (a series of random changes in forms) that takes one record from the pre-booking to the
 * delivery.
 */
function saleWalk({ sample, first, lead, catalogue, isOlder, quiet }: Begun): Walked<SaleForm> {
  let opened = structuredClone(sample);
  const rowsOf = ({ charges, discounts }: PrebookingFields) =>
    [charges, discounts].map(rows => rows?.map(row => `${row.id} ${row.actual_value}`).join()).join(' and ');

  const addresses = (): PrebookingAddress[] => sample.address ?? [];
  const onStreet = (random: Random, address = {}) => ({
    ...address,
    address_line_1: `Jl. ${random.upTo(1e6)}`,
  });

  return {
    begin(random) {
      Object.assign(sample, structuredClone(first));
      sell(sample, sampleVehicle(catalogue, random, random.upTo(4) > 0 || !isOlder));
      const other = random.pick(catalogue.models.slice(0, 8));
      lead.model_secondary_preference_code = other?.code;
      lead.model_secondary_preference = other?.name;
    },

    open(random) {
      opened = structuredClone(sample);
      const { _id: id, status } = sample;
      const edit = { id, isEdit: 'true' };
      const booking = { ...edit, from: 'CREATE_BOOKING_FROM_PREBOOKING' };
      if (status === statuses.prebooked.id) {
        const kind = isOlder ? 'OLDER' : 'NEWER';
        return random.upTo(4)
          ? openWizard({ ...edit, kind, from: 'UPDATE_PREBOOKING_FROM_PREBOOKING' }, quiet)
          : openWizard({ ...booking, isEdit: 'false' }, quiet);
      }
      const isBooked = status === statuses.booked.id;
      if (isBooked && random.upTo(2)) return openWizard(booking, quiet);
      const isInvoiced = status === statuses.invoiced.id;
      return isBooked || (isInvoiced && random.upTo(2))
        ? openAfterBooking(id, { from: 'CREATE_INVOICE', isEdit: isInvoiced }, quiet)
        : openAfterBooking(id, { from: 'CREATE_DELIVERY', isEdit: !isInvoiced }, quiet);
    },

    stored: () => fieldGroupsOf(sample),
    isGuarded: true,
    colleagues: {
      first_name: random => (sample.first_name = `Rina ${random.upTo(1e6)}`),
      comments: random => (sample.comments = `Call at ${random.upTo(1e6)}`),
      billing(random) {
        const [billing, delivery = {}] = addresses();
        const changed = onStreet(random, billing);
        sample.address = [changed, sample.isSameAsBillingAddress ? changed : delivery];
      },
      delivery(random) {
        const [billing = {}, delivery] = addresses();
        sample.address = [billing, onStreet(random, delivery)];
        sample.isSameAsBillingAddress = false;
      },
      sold(random) {
        sell(sample, sampleVehicle(catalogue, random, true));
        opened = structuredClone(sample);
      },
    },

    contradictions({ hidesRows }) {
      const isLost = hidesRows && opened.totalPrice && rowsOf(opened) !== rowsOf(sample);
      return [
        ...contradictions(sample, opened, catalogue),
        ...(isLost ? [`${rowsOf(opened)} became ${rowsOf(sample)}, though nobody saw it`] : []),
      ];
    },
    paths: { save: ['/zep-enquiry/v1/leads/update-pre-booking'], figures: ['/masters/sellingPrices'] },
  };
}

/** Creates a random walk that changes a draft, which sometimes becomes a pre-booking. */
function draftWalk({ backend, first, catalogue, who, quiet }: Begun): Walked<SaleForm> {
  const { records } = backend;
  const own = { _id: 'draft9', lead_id: 'lead9', kind: 'prebooking' as const, userName: who };
  const made = () => records.prebookings.find(({ lead_id }) => lead_id === own.lead_id);
  const stored = () => made() ?? records.drafts.get(own._id) ?? {};
  let opened = {};

  return {
    begin(random) {
      records.prebookings = records.prebookings.filter(one => one !== made());
      const unsold = { prebooking_doc_id: undefined, status: statuses.hot.id };
      for (const lead of records.leads) if (lead._id === own.lead_id) Object.assign(lead, unsold);
      const { status: _, lead_status: __, ...entered } = structuredClone(first);
      const draft = { ...entered, ...own };
      // A draft has never been invoiced, so it has no road tax.
      sell(draft, { ...sampleVehicle(catalogue, random, who === 'manager'), roadTax: undefined });
      records.drafts.set(own._id, draft);
    },

    open(random) {
      opened = structuredClone(stored());
      if (who === 'leader') return openOnePage(own._id, quiet);
      const id = made()?._id;
      return id
        ? openWizard({ id, from: 'UPDATE_PREBOOKING_FROM_PREBOOKING', isEdit: 'true' }, quiet)
        : openWizard({ id: own._id, from: 'DRAFT_SCREEN', isKeptAsDraft: random.upTo(4) > 0 }, quiet);
    },

    stored: () => fieldGroupsOf(stored()),
    isGuarded: true,
    colleagues: {},
    contradictions: () => contradictions(stored(), opened, catalogue),
    paths: {
      save: ['update-pre-booking-draft', 'create-pre-booking', 'update-pre-booking'].map(
        name => `/zep-enquiry/v1/leads/${name}`,
      ),
      figures: ['/masters/sellingPrices'],
    },
  };
}

const choosesUnits = { PREBOOKING_STOCK_DETAILS: true };

test.each<[string, typeof saleWalk, Market]>([
  ['a sale', saleWalk, { who: 'manager' }],
  ['a sale whose form hides the price', saleWalk, { who: 'sales', flags: choosesUnits }],
  [
    'a sale whose addresses start with the postal code',
    saleWalk,
    { who: 'manager', flags: { ADDRESS_LEVEL_CONFIG: [5, 1, 2, 3, 4] } },
  ],
  ['a sale whose model can be changed', saleWalk, { who: 'general', isOlder: true }],
  [
    'a sale without a pricing step',
    saleWalk,
    {
      who: 'general',
      isOlder: true,
      flags: { PREBOOKING_BASE_PRICE: false, PREBOOKING_STEP_CONFIG: [1, 2, 3] },
    },
  ],
  ['a draft', draftWalk, { who: 'manager' }],
  ['a draft whose form hides the price', draftWalk, { who: 'sales', flags: choosesUnits }],
  ['a draft in the one-page form', draftWalk, { who: 'leader' }],
])(
  'after random edits, %s contains the values that its form last showed',
  async (_, walkOf, market) => {
    const begun = await begin(market);
    const walked = walkOf(begun);
    const results = [];
    for (let seed = firstSeed; seed < firstSeed + sales; seed += 1)
      results.push(await walk(walked, { ...begun.backend, quiet: begun.quiet }, { seed, visits: 4 }));
    expect(results.flatMap(({ fault }) => (fault ? [fault] : []))).toEqual([]);
    // Most attempts to save must work, otherwise the walk would test hardly anything.
    expect(results.reduce((sum, { saved }) => sum + saved, 0)).toBeGreaterThan(sales * 2);
  },
  60_000 + sales * 1000,
);
