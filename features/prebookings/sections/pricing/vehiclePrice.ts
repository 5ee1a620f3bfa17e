import { priceFromText } from '@/core/values/numbers';
import { idOf } from '@/core/values/selection';
import { type PrebookingSource, type StoredPrebooking } from '@/features/prebookings/source';
import { type PrebookingSections } from '@/features/prebookings/wizard/prebookingSections';
import { Step } from '@/features/prebookings/wizard/steps';
import { agreedRows } from '@/features/pricing/agreedRows';
import { offerCurrencies, storedCurrency } from '@/features/pricing/currencies';
import {
  loadPriceMasters,
  lookUpBasePrice,
  lookUpPredefinedRows,
  pricedVehicle,
  type PricedVehicle,
} from '@/features/pricing/priceLookups';
import { noRows } from '@/features/pricing/priceRows';
import { type PrebookingFields } from '@/services/zep/prebookingRecord';
import { createFormLists } from '@/widgets/form/formLists';
import { type ReportError, untilLoaded } from '@/widgets/form/options';
import { agreedPrice } from './agreedPrice';

/** Whether rows were agreed, be it that there are none */
const hasRows = ({ taxes, charges, discounts, totalPrice }: StoredPrebooking) =>
  totalPrice !== undefined || [taxes, charges, discounts].some(rows => rows?.length);

const hasPrice = (record: StoredPrebooking) => priceFromText(record.base_price) > 0 || hasRows(record);

/**
 * What the chosen vehicle costs. The steps of the vehicle and of the price both hang on it, and a wizard may have only one
 * of them.
 */
export function createVehiclePrice(sections: PrebookingSections) {
  const { entry, progress, isWanted, vehicleDetails, pricingDetails } = sections;
  const { read, write } = pricingDetails;
  const storedRecord = () => progress.read().source?.record ?? null;

  const hasPricingStep = entry.steps.includes(Step.PRICING);
  /** Without its step, a stored price has to follow its vehicle all the same. */
  function hiddenPrice() {
    const record = storedRecord();
    return !hasPricingStep && record && hasPrice(record) ? record : undefined;
  }
  const isPriced = () => hasPricingStep || entry.fields.isShown('BASE_PRICE') || !!hiddenPrice();

  function vehicleNow() {
    const vehicle = vehicleDetails.read();
    return pricedVehicle(vehicle, idOf(vehicle.salesTypeValue));
  }
  const pricedNow = () => JSON.stringify(vehicleNow());
  /** The vehicle that the form began with, and how it is sold */
  let begunWith: string | undefined;
  const isUnchanged = () => begunWith === undefined || begunWith === pricedNow();

  /** The record's own price; 0 when it has none, or one of another vehicle. */
  const storedPrice = () => (isUnchanged() ? priceFromText(storedRecord()?.base_price) : 0);

  /**
   * The record while its price holds, which is for as long as it is the same vehicle. A new booking agrees anew on a price
   * of which no rows are stored.
   */
  function agreed(): StoredPrebooking | undefined {
    const record = storedRecord();
    const isAgreed = entry.source === 'PREBOOKING' && !!record && (entry.isEdit || hasRows(record));
    return isAgreed && storedPrice() ? record : undefined;
  }
  /** Whether the vehicle's present price was asked for, since none is agreed */
  let isAskedAnew = false;

  /** What the chosen vehicle's price is made of. Without a part of it, its steps can't be left. */
  const price = createFormLists([]);

  /** An answer about the vehicle that is chosen now; nothing once it is another one. */
  async function lookUp<Answer>(ask: (vehicle: PricedVehicle) => Promise<Answer>) {
    const asked = pricedNow();
    const answer = await ask(vehicleNow());
    return isWanted() && asked === pricedNow() ? answer : undefined;
  }

  const loadMasters = untilLoaded([reportError => loadPriceMasters(write, reportError)]);

  async function loadBasePrice(reportError: ReportError): Promise<boolean> {
    // What hangs on another price that no step shows is computed with them.
    if (hiddenPrice() && !agreed() && !(await loadMasters(reportError))) return false;
    isAskedAnew = !agreed();
    if (!isAskedAnew) {
      write({ basePrice: storedPrice() });
      return true;
    }
    const result = await lookUp(lookUpBasePrice);
    if (!result) return true;
    // The stored price stands in for one that can't be had.
    const basePrice = (!result.error && result.data) || storedPrice();
    if (result.error && !basePrice) reportError(result.message);
    write({ basePrice });
    return !result.error || basePrice > 0;
  }

  /** The rows that are laid down for the vehicle. Where none are, those before stay. */
  async function loadPredefinedRows(reportError: ReportError): Promise<boolean> {
    if (!(await loadMasters(reportError))) return false;
    const record = agreed();
    if (record) {
      write(agreedRows(record, storedPrice(), read()));
      return true;
    }
    const result = await lookUp(vehicle => lookUpPredefinedRows(vehicle, read()));
    if (!result) return true;
    if (result.error) reportError(result.message);
    else if (result.data) write(result.data);
    return !result.error;
  }

  return {
    price,
    lists: createFormLists([() => offerCurrencies(read, write), loadMasters]),

    /** The first price of the vehicle that the form starts with. A stored one keeps its rows, if it has any. */
    begin({ record }: PrebookingSource) {
      begunWith = pricedNow();
      if (isPriced()) void price.renew(loadBasePrice);
      const isNew = !record || (entry.source === 'PREBOOKING' && !entry.isEdit && !hasRows(record));
      if (hasPricingStep && isNew) void price.renew(loadPredefinedRows);
    },

    /** Takes over what is stored of the price. Without its masters, nobody could tell what hangs on what. */
    async restore({ record }: PrebookingSource): Promise<boolean> {
      if (!record) return true;
      const [hasMasters] = await Promise.all([loadMasters(), offerCurrencies(read, write)]);
      if (!hasMasters) return false;
      write(storedCurrency(record.currency_id, record.currency_name));
      if (isUnchanged() && hasRows(record)) write(agreedRows(record, storedPrice(), read()));
      return true;
    },

    /** Another vehicle was chosen, or another way to sell it. Rows that nobody sees stay as they were agreed. */
    follow({ keepsRows }: { keepsRows: boolean }) {
      write({ basePrice: 0, ...(hasPricingStep && !keepsRows && noRows) });
      if (isPriced()) void price.renew(loadBasePrice);
      if (hasPricingStep) void price.renew(loadPredefinedRows);
    },

    /** Of a price that was never asked for, nothing is missing. */
    async settle(): Promise<boolean> {
      await price.requireData();
      return price.read().failure === undefined;
    },

    /** Whether a step sends a price that the record lacks, or that nobody has agreed on yet. */
    isPricedAnew: () =>
      (hasPricingStep || entry.steps.includes(Step.VEHICLE)) && isAskedAnew && read().basePrice > 0,

    /** Another price than was agreed, where no step of its own sends it. Until the vehicle has one, the rows stay. */
    hiddenFields(): PrebookingFields {
      const record = hiddenPrice();
      if (!record || agreed()) return {};
      const { basePrice } = read();
      const rows = agreedPrice(record, basePrice, read());
      if (basePrice) return { base_price: String(basePrice), ...rows };
      const { taxes, charges, discounts } = rows;
      return { charges, discounts, taxes: taxes?.map(tax => ({ ...tax, taxes_value: '0' })) };
    },
  };
}

export type VehiclePrice = ReturnType<typeof createVehiclePrice>;
