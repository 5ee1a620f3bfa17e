import { priceFromText } from '@/core/values/numbers';
import { idOf } from '@/core/values/selection';
import { type StoredPrebooking } from '@/features/prebookings/source';
import { type PrebookingEntry } from '@/features/prebookings/wizard/entry';
import { type PrebookingSections } from '@/features/prebookings/wizard/prebookingSections';
import { Step } from '@/features/prebookings/wizard/steps';
import { pricedVehicle } from '@/features/pricing/priceLookups';
import { createVehiclePrice, hasRows, type StoredPrice } from '@/features/pricing/vehiclePrice';
import { type WrittenPrebooking } from '@/services/zep/prebookingRecord';
import { priceWithHiddenRows } from './pricingPayload';

/**
 * Returns the price that is stored in a record. A sale that is edited keeps this price. A new booking takes over the
 * price of its pre-booking only if this price already has taxes, charges or discounts, otherwise the booking gets a new
 * price. A price that has none of them but a total is taken over, too, because the user may have removed all of them.
 */
function storedPrice(record: StoredPrebooking, { source, isEdit }: PrebookingEntry): StoredPrice {
  const { taxes, charges, discounts, totalPrice, lacks_predefined_rows } = record;
  const basePrice = priceFromText(record.base_price);
  const isPriced = totalPrice !== undefined || hasRows(record);
  const isComplete = basePrice > 0 && (isEdit || (isPriced && !lacks_predefined_rows));
  const isAgreed = isComplete && source === 'PREBOOKING';
  return { taxes, charges, discounts, basePrice, lacksRows: !isComplete, isAgreed };
}

/**
 * Creates the price of the chosen vehicle. It belongs to no single step, because the vehicle step and the pricing step
 * both need it, and a wizard may have only one of them.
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

  /**
   * Tells whether the pricing step or the vehicle step sends the price. The vehicle step also sends a stored price that
   * no step shows, because this price changes with the vehicle.
   */
  const isSent = () =>
    showsRows ||
    (entry.steps.includes(Step.VEHICLE) &&
      (entry.fields.isShown('BASE_PRICE') || !!storedRecord()?.base_price));

  const follow = (way: { keepsRows: boolean }) => void (isSent() && price.follow(way));

  return {
    ...price,
    follow,

    /** Sets the price of the vehicle with which the form opens. */
    open() {
      const record = storedRecord();
      if (!record) return follow({ keepsRows: false });
      price.begin(storedPrice(record, entry));
      if (isSent()) void price.load();
    },

    /**
     * Returns the price fields that the vehicle step sends. If the wizard has a pricing step, that step sends them
     * instead.
     */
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
