import { type FlagValues } from '@/backend/records/flags';
import { statuses } from '@/backend/records/leadStatuses';
import { translations } from '@/backend/records/translations';
import { signInApp } from '@/backend/signedInApp';
import { type Random, randomFrom, walk, watchNetwork } from '@/core/enquiry/testing/walk';
import i18n from '@/i18n/i18n';
import texts from '@/i18n/tables/en.json';
import { asPrebookingFields, type PrebookingFields } from '@/services/zep/prebookingRecord';
import { openAfterBooking, openOnePage, openWizard, type SaleForm } from './testing/saleForms';
import { contradictions, sampleSale, soldNames, wholesOf } from './testing/sampleSale';

jest.mock('expo-router', () => ({}));
jest.mock('@/platform/documentPicker', () => ({}));

// Records hold some titles as texts.
i18n.addResourceBundle(i18n.language, 'translation', texts);
i18n.addResourceBundle(i18n.language, 'translation', translations, true, true);

/** For long walks: `SEED=7 SALES=500 npx jest saleWalk` */
const firstSeed = Number(process.env.SEED ?? 1);
const sales = Number(process.env.SALES ?? 12);

const id = 'prebooking1';
const draftId = 'draft9';
const leadId = 'lead9';

type Market = { who: string; kind?: 'OLDER'; flags?: FlagValues; starts: 'SALE' | 'DRAFT' | 'ONE_PAGE' };

const noPriceStep = { PREBOOKING_STEP_CONFIG: [1, 2, 3] };

const markets: [string, Market][] = [
  ['managers see the price', { who: 'manager', starts: 'SALE' }],
  [
    'executives choose units and see no price',
    { who: 'sales', starts: 'SALE', flags: { PREBOOKING_STOCK_DETAILS: true } },
  ],
  ['general managers offer other models', { who: 'general', kind: 'OLDER', starts: 'SALE' }],
  [
    'nobody sees the base price',
    {
      who: 'general',
      kind: 'OLDER',
      starts: 'SALE',
      flags: { ...noPriceStep, PREBOOKING_BASE_PRICE: false },
    },
  ],
  ['drafts', { who: 'manager', starts: 'DRAFT' }],
  ['drafts of executives', { who: 'sales', starts: 'DRAFT', flags: { PREBOOKING_STOCK_DETAILS: true } }],
  ['drafts on one page', { who: 'leader', starts: 'ONE_PAGE' }],
];

async function start({ who, kind, flags, starts }: Market) {
  const isOptional = ['INVOICE_DATE', 'INVOICE_NUMBER', 'ACTUAL_DELIVERY_DATE'].map(name => [
    `${name}_MANDATORY`,
    false,
  ]);
  const backend = await signInApp(who, {
    ...Object.fromEntries(isOptional),
    PREBOOKING_OTP_VERIFICATION: false,
    // The record has one currency for both steps.
    PREBOOKING_PAYMENT_CURRENCY: false,
    ...flags,
  });
  const { records } = backend;
  const quiet = watchNetwork(backend);
  const sample = records.prebookings.find(({ _id }) => _id === id);
  const lead = records.leads.find(({ _id }) => _id === sample?.lead_id);
  if (!sample || !lead) throw new Error('The sample has changed');
  const whole = structuredClone(sample);
  for (const name of soldNames) Reflect.deleteProperty(whole, name);
  const hasRows = (random: Random) => !flags || (starts === 'SALE' && random.upTo(2) > 0);

  function put(fields: object, over: object) {
    for (const name of soldNames) Reflect.deleteProperty(over, name);
    Object.assign(over, structuredClone(fields));
  }

  /** The sale as it is by now */
  function stored(): PrebookingFields {
    const made = records.prebookings.find(one => one.lead_id === leadId);
    return (starts === 'SALE' ? sample : made) ?? records.drafts.get(draftId) ?? {};
  }

  function open(random: Random): Promise<SaleForm> {
    const draft = records.drafts.get(draftId);
    if (starts === 'ONE_PAGE') return openOnePage(draftId, quiet);
    if (draft)
      return openWizard({ id: draftId, from: 'DRAFT_SCREEN', isKeptAsDraft: random.upTo(4) > 0 }, quiet);
    const record = records.prebookings.find(one => one === stored());
    const route = { id: record?._id ?? '', kind, isEdit: 'true' };
    if (record?.status === statuses.prebooked.id && random.upTo(4)) {
      return openWizard({ ...route, from: 'UPDATE_PREBOOKING_FROM_PREBOOKING' }, quiet);
    }
    const booking = { ...route, kind: undefined, from: 'CREATE_BOOKING_FROM_PREBOOKING' };
    if (record?.status === statuses.prebooked.id) return openWizard({ ...booking, isEdit: 'false' }, quiet);
    const isBooked = record?.status === statuses.booked.id;
    if (isBooked && random.upTo(2)) return openWizard(booking, quiet);
    const isInvoiced = record?.status === statuses.invoiced.id;
    const isInvoice = isBooked || (isInvoiced && random.upTo(2) > 0);
    const purpose = isInvoice
      ? { from: 'CREATE_INVOICE' as const, isEdit: !isBooked }
      : { from: 'CREATE_DELIVERY' as const, isEdit: !isInvoiced };
    return openAfterBooking(route.id, purpose, quiet);
  }

  const address = (line: string) => ({ ...whole.address?.[0], address_line_1: line });

  return (random: Random) => {
    const fields = { ...whole, ...sampleSale(records, random, hasRows(random)) };
    const other = random.pick(records.catalogue.models.slice(0, 8));
    Object.assign(lead, {
      model_secondary_preference_code: other?.code,
      model_secondary_preference: other?.name,
    });
    records.drafts.clear();
    if (starts === 'SALE') put(fields, sample);
    else {
      records.prebookings = records.prebookings.filter(one => one.lead_id !== leadId);
      const { status: _, lead_status: __, ...entered } = fields;
      const own = {
        _id: draftId,
        lead_id: leadId,
        kind: 'prebooking' as const,
        userName: who,
        submitted_on: '2026-01-31',
      };
      records.drafts.set(draftId, { ...structuredClone(entered), ...own });
      Object.assign(records.leads.find(({ _id }) => _id === leadId) ?? {}, { prebooking_doc_id: undefined });
    }
    let before = structuredClone(stored());
    return walk<SaleForm>(
      {
        open(chance) {
          before = structuredClone(stored());
          return open(chance);
        },
        stored: () => wholesOf(asPrebookingFields(stored()) ?? {}),
        isGuarded: true,
        colleagues:
          starts === 'SALE'
            ? {
                first_name: chance => Object.assign(stored(), { first_name: `Colleague ${chance.upTo(99)}` }),
                comments: chance => Object.assign(stored(), { comments: `Colleague ${chance.upTo(99)}` }),
                billing(chance) {
                  const billing = address(`Jl. ${chance.upTo(99)}`);
                  const { isSameAsBillingAddress, address: [, delivery = {}] = [] } = stored();
                  Object.assign(stored(), {
                    address: [billing, isSameAsBillingAddress ? billing : delivery],
                  });
                },
                delivery: chance =>
                  Object.assign(stored(), {
                    isSameAsBillingAddress: false,
                    address: [stored().address?.[0], address(`Jl. ${chance.upTo(99)}`)],
                  }),
                sold(chance) {
                  put(sampleSale(records, chance, true), stored());
                  before = structuredClone(stored());
                },
              }
            : {},
        contradictions(form) {
          const now = stored();
          const agreed = ({ charges, discounts }: PrebookingFields) =>
            JSON.stringify(
              [charges, discounts].map(rows => (rows ?? []).map(row => [row.id, Number(row.actual_value)])),
            );
          const isLost =
            starts === 'SALE' &&
            form.hidesRows &&
            before.totalPrice !== undefined &&
            agreed(now) !== agreed(before);
          return [
            ...contradictions(
              form.hasFixedSnp ? { ...now, snp_order_number: '' } : now,
              before,
              records,
              records.drafts.size > 0,
            ),
            ...(isLost ? [`${agreed(before)} became ${agreed(now)}, though nobody saw it`] : []),
          ];
        },
        paths: {
          save: ['update-pre-booking', 'create-pre-booking', 'update-pre-booking-draft'].map(
            path => `/zep-enquiry/v1/leads/${path}`,
          ),
          late: ['/masters/sellingPrices'],
        },
      },
      backend,
      quiet,
      random,
      4,
    );
  };
}

test.each(markets)(
  '%s',
  async (_, market) => {
    const walkOnce = await start(market);
    const found: string[][] = [];
    let count = 0;
    for (let sale = 0; sale < sales; sale += 1) {
      const seed = firstSeed + sale;
      const { fault, saved } = await walkOnce(randomFrom(seed));
      count += saved;
      if (fault) found.push([`SEED=${seed}`, ...fault]);
    }
    if (process.env.OUT)
      require('fs').writeFileSync(
        `${process.env.OUT}-${markets.findIndex(one => one[1] === market)}.txt`,
        found.map(one => one.join('\n  ')).join('\n\n'),
      );
    if (process.env.OUT) console.log('"saved', count, found.length);
    expect(found).toEqual([]);
  },
  600_000,
);
