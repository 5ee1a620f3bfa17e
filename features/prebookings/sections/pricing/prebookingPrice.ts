import { priceFromText } from '@/core/values/numbers';
import { idOf } from '@/core/values/selection';
import { type StoredPrebooking } from '@/features/prebookings/source';
import { type PrebookingEntry } from '@/features/prebookings/wizard/entry';
import { type PrebookingSections } from '@/features/prebookings/wizard/prebookingSections';
import { Step } from '@/features/prebookings/wizard/steps';
import { pricedVehicle } from '@/features/pricing/priceLookups';
import { createVehiclePrice, type StoredPrice } from '@/features/pricing/vehiclePrice';
import { type WrittenPrebooking } from '@/services/zep/prebookingRecord';
import { priceWithHiddenRows } from './pricingPayload';

/**
 * The price of a record. A sale that is changed keeps it as it is. What is new agrees on a price of its own, unless the
 * pre-booking before it has rows, be it that all were removed: then it has a total.
 */
function storedPrice(record: StoredPrebooking, { source, isEdit }: PrebookingEntry): StoredPrice {
  const { taxes, charges, discounts, totalPrice, lacks_predefined_rows } = record;
  const basePrice = priceFromText(record.base_price);
  const hasRows = totalPrice !== undefined || [taxes, charges, discounts].some(rows => rows?.length);
  const isComplete = basePrice > 0 && (isEdit || (hasRows && !lacks_predefined_rows));
  const isAgreed = isComplete && source === 'PREBOOKING';
  return { taxes, charges, discounts, basePrice, lacksRows: !isComplete, isAgreed };
}

/**
 * What the chosen vehicle costs. The steps of the vehicle and of the price both hang on it, and a wizard may have only one
 * of them.
 */
export function createPrebookingPrice(sections: PrebookingSections) {
  const { entry, progress, isWanted, vehicleDetails, pricingDetails } = sections;
  const { read, write } = pricingDetails;
  const showsRows = entry.steps.includes(Step.PRICING);
  const price = createVehiclePrice({
    vehicle() {
      const vehicle = vehicleDetails.read();
      return pricedVehicle(vehicle, idOf(vehicle.salesTypeValue));
    },
    read,
    write,
    showsRows,
    isWanted,
  });

  const storedRecord = () => progress.read().source?.record;

  /** Whether a step sends it. Where none shows it, a stored price has to follow its vehicle all the same. */
  const isSent = () =>
    showsRows ||
    (entry.steps.includes(Step.VEHICLE) &&
      (entry.fields.isShown('BASE_PRICE') || !!storedRecord()?.base_price));

  const follow = (way: { keepsRows: boolean }) => void (isSent() && price.follow(way));

  return {
    ...price,
    follow,

    /** The first price of the vehicle with which the form opens */
    open() {
      const record = storedRecord();
      if (!record) return follow({ keepsRows: false });
      price.begin(storedPrice(record, entry));
      if (isSent()) void price.load();
    },

    /** What the vehicle's step sends of it: all, unless there is a step for it. */
    fields(): WrittenPrebooking {
      if (showsRows || !isSent()) return {};
      const record = storedRecord();
      return record && read().priceState !== 'AGREED'
        ? priceWithHiddenRows(record, read())
        : { base_price: String(read().basePrice) };
    },
  };
}

export type PrebookingPrice = ReturnType<typeof createPrebookingPrice>;
