import { chosen } from '@/backend/chosen';
import { type Draft } from '@/backend/records/drafts';
import { type Prebooking } from '@/backend/records/prebookings';
import { signInApp } from '@/backend/signedInApp';
import { toasts } from '@/backend/toasts';
import { watchNetwork } from '@/backend/watchNetwork';
import { growthBookClient } from '@/core/settings/flagClient';
import { priceFromText } from '@/core/values/numbers';
import { createPostPrebookingForm } from '@/features/prebookings/invoice/postPrebookingForm';
import { soldPrice } from '@/features/prebookings/invoice/postPrebookingPayload';
import { readRecord } from '@/features/prebookings/source';
import {
  createPrebookingWizard,
  type PrebookingWizard,
} from '@/features/prebookings/wizard/createPrebookingWizard';
import { resolveEntry } from '@/features/prebookings/wizard/entry';
import { Step } from '@/features/prebookings/wizard/steps';
import { priceEdits, priceSections } from '@/features/pricing/priceSections';
import { asPrebookingFields } from '@/services/zep/prebookingRecord';

// Tells every short story of a sale's price: two people work on it one after the other, then it is booked and invoiced.
// After each save, the stored price is compared with what was agreed at the counter. To tell no story twice, each
// different stored price is continued only once.

jest.mock('expo-router', () => ({}));

// What is agreed at the counter

type Vehicle = { variant: string; salesType: string };

/**
 * The vehicle and the ids of its taxes, charges and discounts. `isComplete` tells whether the predefined ones are
 * among them.
 */
type Deal = Vehicle & { rows: string[]; isComplete: boolean };

type Visit = {
  /** Executives (SE) see only the base price, managers (SM) also the taxes, charges and discounts. */
  role: 'SE' | 'SM';
  /** Whether the predefined taxes, charges and discounts can be loaded. In the last case, the tax can't be read. */
  predefined: 'LOADED' | 'FAILING' | 'UNREADABLE';
  result: 'DRAFT' | 'PREBOOKING' | 'BOOKING';
};

const predefinedRows: Record<string, string[]> = {
  RTL: ['PPN', 'BBN', 'PROMO-TVQ'],
  FLT: ['PPN', 'BBN'],
  GOV: [],
};

const isTaxed = ({ rows }: Deal) => rows.includes('PPN') || rows.includes('MTR');

const withPredefined = (deal: Deal, { predefined }: Visit): Deal =>
  deal.isComplete || predefined === 'FAILING'
    ? deal
    : {
        ...deal,
        rows: [...new Set([...deal.rows, ...(predefinedRows[deal.salesType] ?? [])])],
        isComplete: true,
      };

/** Returns the deal after another vehicle or sales type was chosen. `first` is the deal before this visit. */
function agreeOn(next: Vehicle, now: Deal, first: Deal, visit: Visit): Deal {
  const isFirstType = next.salesType === first.salesType;
  if (visit.role === 'SE') {
    return { ...first, ...next, isComplete: first.isComplete && (isFirstType || isTaxed(first)) };
  }
  if (isFirstType && next.variant === first.variant) return withPredefined(first, visit);
  // If nothing is predefined for a sales type, the taxes, charges and discounts of the former one stay.
  const isKept =
    next.variant === now.variant && next.salesType === 'GOV' && visit.predefined !== 'FAILING' && now.rows;
  return withPredefined({ ...next, rows: isKept || [], isComplete: false }, visit);
}

const basePriceOf = ({ variant, salesType }: Vehicle) =>
  (variant === 'ARN12C' ? 204_500_000 : 189_900_000) - (salesType === 'FLT' ? 4_000_000 : 0);

function sumsOf({ rows, ...vehicle }: Deal) {
  const amountIf = (id: string, amount: number) => (rows.includes(id) ? amount : 0);
  const basePrice = basePriceOf(vehicle);
  const promotion = amountIf('PROMO-TVQ', 5_000_000);
  const tax = amountIf('PPN', (basePrice - promotion) * 0.11) + amountIf('MTR', 10_000);
  const total =
    basePrice + tax + amountIf('BBN', 18_500_000) - promotion - amountIf('SETIA', basePrice * 0.015);
  return { tax: Math.round(tax), total: Math.round(total) };
}

// What people do in a form

/** Changes something in the form and returns the new deal, or undefined if the change isn't possible. */
type Deed = (form: PrebookingWizard, now: Deal, first: Deal, visit: Visit) => Deal | undefined;

/** Chooses a sales type or, without a parameter, the one that the sale had at first. */
const sellAs =
  (salesType?: string): Deed =>
  (form, now, first, visit) => {
    const next = { variant: now.variant, salesType: salesType ?? (first.salesType || 'RTL') };
    form.onVehicleDetailsChange('SALES_TYPE_VALUE', chosen(next.salesType));
    return agreeOn(next, now, first, visit);
  };

const sellVariant =
  (variant?: string): Deed =>
  (form, now, first, visit) => {
    const next = { variant: variant ?? first.variant, salesType: now.salesType };
    form.onVehicleDetailsChange('VARIANT_VALUE', chosen(next.variant));
    form.onVehicleDetailsChange('COLOR_VALUE', chosen('PTM'));
    return agreeOn(next, now, first, visit);
  };

const [taxSection, , discountSection] = priceSections;

const add =
  (id: string, section: typeof taxSection | typeof discountSection): Deed =>
  ({ pricingDetails, onPricingDetailsChange }, now) => {
    const master = pricingDetails.read()[section.masters].find(({ _id }) => _id === id);
    if (!master || now.rows.includes(id)) return undefined;
    const edits = priceEdits({ section: pricingDetails, onChange: onPricingDetailsChange }, section);
    edits.onAddRow();
    const last = pricingDetails.read()[section.applied].length - 1;
    edits.onChoose(last, { selectedList: [master], text: master.value });
    return { ...now, rows: [...now.rows, id] };
  };

const removeDiscounts: Deed = (form, now) => {
  const rows = now.rows.filter(id => !['PROMO-TVQ', 'SETIA'].includes(id));
  if (rows.length === now.rows.length) return undefined;
  form.onPricingDetailsChange('APPLIED_DISCOUNTS', []);
  return { ...now, rows };
};

const reserve: Deed = (form, now) => {
  form.onVehicleDetailsChange('WITH_CAR_RESERVATION', true);
  return now;
};

const deedsOfAll: Record<string, Deed[]> = {
  'changes nothing': [],
  'ticks the reservation': [reserve],
  'sells it to a company': [sellAs('FLT')],
  'sells it to a person': [sellAs('RTL')],
  'sells it to the government': [sellAs('GOV')],
  'changes the sales type and back': [sellAs('FLT'), sellAs()],
  'changes the variant': [sellVariant('ARN12C')],
  'changes the variant and back': [sellVariant('ARN12C'), sellVariant()],
};
const deedsOfManagers: Record<string, Deed[]> = {
  ...deedsOfAll,
  'gives a discount': [add('SETIA', discountSection)],
  'adds the usual tax': [add('PPN', taxSection)],
  'adds the stamp duty': [add('MTR', taxSection)],
  'removes the discounts': [removeDiscounts],
};
const deedsInTrouble = [
  'changes nothing',
  'sells it to a company',
  'gives a discount',
  'adds the usual tax',
  'adds the stamp duty',
];

// The stories

/** What is stored for the customer's enquiry after a visit. At first, there is only the enquiry. */
type Chapter = { story: string[]; deal: Deal; draft?: Draft; sale?: Prebooking };

const enquiry = 'lead5';

/** Signs in to a back end that returns the totals of a price, or leaves them out. */
async function startStories({ returnsTotals }: { returnsTotals: boolean }) {
  const { app, records } = await signInApp('manager', { PREBOOKING_OTP_VERIFICATION: false });
  const lead = records.leads.find(({ _id }) => _id === enquiry);
  if (!lead) throw new Error('The sample has changed');
  const vehicle = { model_code: 'ARN', model: 'Aruna', variant_code: 'ARN12M', variant: '1.2 MT' };
  Object.assign(lead, { ...vehicle, color_code: 'PTM', color: 'Pearl White' });
  const untouched = structuredClone(lead);

  let predefined: Visit['predefined'] = 'LOADED';
  const { request } = app;
  app.request = async (...args) => {
    const url = args[0] instanceof Request ? args[0].url : String(args[0]);
    if (predefined === 'FAILING' && url.includes('vehicleChargesMapping')) {
      return new Response('', { status: 500 });
    }
    const response = await request.apply(app, args);
    if (predefined !== 'UNREADABLE' || !url.includes('category=TAX')) return response;
    return new Response((await response.text()).replace('"value":11', '"value":"eleven"'), response);
  };
  const quiet = watchNetwork({ app });

  const stored = () => ({
    draft: [...records.drafts.values()].find(({ lead_id }) => lead_id === enquiry),
    sale: records.prebookings.find(({ lead_id }) => lead_id === enquiry),
  });

  function restore({ draft, sale }: Chapter) {
    const present = stored();
    records.leads.splice(
      records.leads.findIndex(({ _id }) => _id === enquiry),
      1,
      structuredClone(untouched),
    );
    if (present.draft) records.drafts.delete(present.draft._id);
    if (present.sale) records.prebookings.splice(records.prebookings.indexOf(present.sale), 1);
    if (draft) records.drafts.set(draft._id, structuredClone(draft));
    if (sale) records.prebookings.push(structuredClone(sale));
  }

  async function open({ draft, sale }: Chapter, { role, result }: Visit): Promise<PrebookingWizard> {
    await growthBookClient.setAttributes({ role });
    const route = sale
      ? { id: sale._id, from: 'UPDATE_PREBOOKING_FROM_PREBOOKING', isEdit: 'true' }
      : { id: enquiry, from: 'CREATE_PREBOOKING_FROM_ENQUIRY' };
    const ofDraft = draft && { id: draft._id, from: 'DRAFT_SCREEN' };
    const ofBooking = result === 'BOOKING' && { id: sale?._id, from: 'CREATE_BOOKING_FROM_PREBOOKING' };
    const form = createPrebookingWizard(resolveEntry(ofBooking || ofDraft || route, null), () => {});
    form.loadLists();
    await form.source.load();
    await form.isOpen();
    await quiet();
    return form;
  }

  /** Saves the form, and tells whether that has worked. */
  async function save(form: PrebookingWizard, { result }: Visit): Promise<boolean> {
    toasts.length = 0;
    const mayBeSent = async () =>
      (await form.areSettled()) &&
      (!form.entry.steps.includes(Step.PRICING) || form.forms[Step.PRICING].validate());
    if (result === 'DRAFT') await form.onSaveAsDraftClick();
    else if (await mayBeSent()) await form.onCreatePrebookingClick();
    return toasts.some(text => text.startsWith('success'));
  }

  return {
    /** Returns what is stored after a visit, or undefined if nothing was saved. */
    async tell(before: Chapter, visit: Visit, [told, deeds]: [string, Deed[]]): Promise<Chapter | undefined> {
      restore(before);
      predefined = visit.predefined;
      const form = await open(before, visit);
      const isEdit = !!before.sale && visit.result !== 'BOOKING';
      const shown = visit.role === 'SM' ? withPredefined(before.deal, visit) : before.deal;
      let deal = shown;
      for (const deed of deeds) {
        const next = deed(form, deal, before.deal, visit);
        if (!next) return undefined;
        deal = next;
        await quiet();
      }
      // Whoever edits a sale without changing its price leaves the price as it is stored.
      const isUnchanged = isEdit && JSON.stringify(deal) === JSON.stringify(shown);
      if (isUnchanged) deal = before.deal;
      const isSaved = await save(form, visit);
      const story = [...before.story, [...Object.values(visit), told, ...toasts].join(', ')];
      expect([story, isSaved || (visit.predefined !== 'LOADED' && !isUnchanged)]).toEqual([story, true]);
      if (!isSaved) return undefined;

      const after = structuredClone(stored());
      const price = asPrebookingFields(after.sale ?? after.draft) ?? {};
      const { taxes = [], charges = [], discounts = [] } = price;
      // While the tax can't be read, nobody knows the total. A back end without totals gets one only with another price.
      const isTotalKnown =
        visit.predefined !== 'UNREADABLE' && (returnsTotals || price.totalPrice !== undefined);
      expect([
        story,
        priceFromText(price.base_price),
        [...taxes, ...charges, ...discounts].map(({ id }) => id).sort(),
        isTotalKnown && Math.round(price.totalPrice ?? 0),
      ]).toEqual([
        story,
        basePriceOf(deal),
        [...deal.rows].sort(),
        isTotalKnown && (deal.isComplete ? sumsOf(deal).total : 0),
      ]);
      deal = { ...deal, isComplete: isTaxed(deal) || (returnsTotals && deal.isComplete) };
      if (returnsTotals) return { story, deal, ...after };
      for (const record of [after.draft, after.sale]) {
        for (const name of ['totalPrice', 'totalPriceWithoutTax']) Reflect.deleteProperty(record ?? {}, name);
      }
      return { story, deal, ...after };
    },

    async invoice({ story, deal, sale }: Chapter) {
      const opened = await readRecord('PREBOOKING', sale?._id ?? '');
      if (opened.error || !opened.data) throw new Error('The booking is gone');
      const form = createPostPrebookingForm(opened.data, { from: 'CREATE_INVOICE', isEdit: false }, () => {});
      const { base_price, roadTax } = soldPrice(form.data.read());
      expect([story, Number(base_price), Math.round(Number(roadTax))]).toEqual([
        story,
        basePriceOf(deal),
        sumsOf(deal).tax,
      ]);
    },
  };
}

function* visitsTo({ sale }: Chapter): Generator<[Visit, [string, Deed[]]]> {
  for (const result of sale ? (['PREBOOKING'] as const) : (['DRAFT', 'PREBOOKING'] as const)) {
    for (const deeds of Object.entries(deedsOfAll))
      yield [{ role: 'SE', predefined: 'LOADED', result }, deeds];
    for (const predefined of ['LOADED', 'FAILING', 'UNREADABLE'] as const) {
      for (const deeds of Object.entries(deedsOfManagers)) {
        if (predefined === 'LOADED' || deedsInTrouble.includes(deeds[0])) {
          yield [{ role: 'SM', predefined, result }, deeds];
        }
      }
    }
  }
}

/** Returns a function that tells whether a price is stored for the first time. */
function createNovelty() {
  const known = new Set<string>();
  return ({ deal, draft, sale }: Chapter): boolean => {
    const { base_price, taxes, charges, discounts, totalPrice } = asPrebookingFields(sale ?? draft) ?? {};
    const price = JSON.stringify([!!sale, deal, base_price, taxes, charges, discounts, totalPrice]);
    const isNew = !known.has(price);
    known.add(price);
    return isNew;
  };
}

test.each([{ returnsTotals: true }, { returnsTotals: false }])(
  'a sale has the agreed price after every short story (%j)',
  async service => {
    const { tell, invoice } = await startStories(service);
    const isNew = createNovelty();
    const sales: Chapter[] = [];
    const unsold = { variant: 'ARN12M', salesType: '', rows: [], isComplete: false };
    let chapters: Chapter[] = [{ story: [], deal: unsold }];
    for (const isFirst of [true, false]) {
      const next: Chapter[] = [];
      for (const chapter of chapters) {
        for (const [visit, [told, deeds]] of visitsTo(chapter)) {
          // An enquiry has no sales type, so it has to be chosen first.
          const after = await tell(chapter, visit, [told, isFirst ? [sellAs('RTL'), ...deeds] : deeds]);
          if (after && isNew(after)) next.push(after);
        }
      }
      sales.push(...next.filter(({ sale }) => sale));
      chapters = next;
    }
    for (const sale of sales) {
      for (const told of ['changes nothing', 'sells it to a company', 'changes the sales type and back']) {
        const visit: Visit = { role: 'SM', predefined: 'LOADED', result: 'BOOKING' };
        const booking = await tell(sale, visit, [told, deedsOfAll[told] ?? []]);
        if (booking) await invoice(booking);
      }
    }
  },
  300_000,
);
