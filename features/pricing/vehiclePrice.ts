import { type ServiceResult } from '@/services/serviceResult';
import { createFormLists } from '@/widgets/form/formLists';
import { type ReportError, untilLoaded } from '@/widgets/form/options';
import { restoredPrice, withBasePrice } from './agreedRows';
import { loadPriceMasters, lookUpBasePrice, lookUpPredefinedRows, type PricedVehicle } from './priceLookups';
import { type AppliedRows, eachKind, noRows, type PriceMasters, type SavedRows } from './priceRows';

/** The fields of a form that contain the price of a vehicle. */
export type VehiclePriceFields = PriceMasters &
  AppliedRows & {
    basePrice: number;
    /**
     * Where the base price comes from:
     * - AGREED: it was agreed on and is stored.
     * - LOADED: it was loaded for this vehicle.
     * - MISSING: it is still loading, or couldn't be loaded.
     * - NONE: the vehicle isn't completely chosen, or isn't sold with this sales type.
     */
    priceState: 'AGREED' | 'LOADED' | 'MISSING' | 'NONE';
    /** Whether the vehicle's predefined taxes, charges and discounts still have to be loaded */
    lacksRows: boolean;
  };

export const noPrice: VehiclePriceFields = {
  taxList: [],
  chargesList: [],
  discountList: [],
  ...noRows,
  basePrice: 0,
  priceState: 'NONE',
  lacksRows: false,
};

/** The price that a record or a draft contains. */
export type StoredPrice = SavedRows &
  Pick<VehiclePriceFields, 'basePrice' | 'lacksRows'> & {
    /**
     * Whether the stored price applies as long as the vehicle stays the same. Otherwise it is used only if no current
     * price can be loaded.
     */
    isAgreed: boolean;
  };

const hasRows = ({ taxes, charges, discounts }: SavedRows) =>
  [taxes, charges, discounts].some(rows => rows?.length);

/**
 * Adds the predefined taxes, charges and discounts to the present ones. They replace those of the former sales type,
 * but not those that were entered since. If nothing is predefined, those of the former sales type stay.
 */
const joinedRows = (present: AppliedRows, laidDown: AppliedRows | undefined): AppliedRows =>
  eachKind(kind => {
    if (!laidDown) return present[kind].map(row => ({ ...row, isFormer: false }));
    const entered = present[kind].filter(row => !row.isFormer);
    return [...laidDown[kind].filter(row => !entered.some(({ _id }) => _id === row._id)), ...entered];
  });

type Form = {
  /** Returns the chosen vehicle and its sales type */
  vehicle: () => PricedVehicle;
  read: () => VehiclePriceFields;
  write: (fields: Partial<VehiclePriceFields>) => void;
  /**
   * Whether the form shows taxes, charges and discounts. Otherwise the agreed ones stay, whichever vehicle is chosen.
   */
  showsRows: boolean;
  /** Tells whether responses are still needed. They may not be once the user has left the form. */
  isWanted?: () => boolean;
};

/**
 * Creates the price of the vehicle that is chosen in a form. A response for a vehicle that is no longer chosen is
 * ignored.
 */
export function createVehiclePrice({ vehicle, read, write, showsRows, isWanted = () => true }: Form) {
  const chosen = () => JSON.stringify(vehicle());

  /** The price with which the form was opened, and its vehicle */
  let stored: { price: StoredPrice; vehicle: string } | undefined;
  const ownPrice = () => (stored?.vehicle === chosen() ? stored.price : undefined);

  /**
   * A stored price whose taxes, charges and discounts can't be restored yet. The back end's lists must be loaded first,
   * because only they tell which amounts depend on others.
   */
  let unrestored: StoredPrice | undefined;

  const price = createFormLists([]);
  const loadMasters = untilLoaded([reportError => loadPriceMasters(write, reportError)]);

  async function lookUp<Data>(ask: (asked: PricedVehicle) => Promise<ServiceResult<Data>>) {
    const asked = chosen();
    const result = await ask(vehicle());
    return isWanted() && asked === chosen() ? result : undefined;
  }

  async function loadBasePrice(reportError: ReportError): Promise<boolean> {
    const own = ownPrice();
    if (own?.isAgreed) {
      write({ basePrice: own.basePrice, priceState: 'AGREED' });
      return true;
    }
    const asked = chosen();
    // Hidden taxes, charges and discounts have to be recalculated, too, which requires the back end's lists.
    if (!showsRows && stored && hasRows(stored.price) && !(await loadMasters(reportError))) return false;
    const result = asked === chosen() && (await lookUp(lookUpBasePrice));
    if (!result) return true;
    const basePrice = (!result.error && result.data) || ownPrice()?.basePrice || 0;
    const isMissing = result.error && !basePrice;
    if (isMissing) reportError(result.message);
    write({
      ...withBasePrice(read(), basePrice),
      priceState: isMissing ? 'MISSING' : basePrice ? 'LOADED' : 'NONE',
    });
    return !isMissing;
  }

  async function restoreRows(reportError?: ReportError): Promise<boolean> {
    if (!(await loadMasters(reportError))) return false;
    if (unrestored) write(restoredPrice(unrestored, read()));
    unrestored = undefined;
    return true;
  }

  async function loadRows(reportError: ReportError): Promise<boolean> {
    if (!(await restoreRows(reportError))) return false;
    if (!read().lacksRows) return true;
    const result = await lookUp(asked => lookUpPredefinedRows(asked, read()));
    if (!result) return true;
    if (result.error) reportError(result.message);
    else write({ ...joinedRows(read(), result.data), lacksRows: false });
    return !result.error;
  }

  async function load(): Promise<void> {
    write({ priceState: 'MISSING' });
    await Promise.all([price.renew(loadBasePrice), showsRows && price.renew(loadRows)]);
  }

  return {
    /**
     * The resource that loads the base price and the predefined taxes, charges and discounts. The page shows its state.
     */
    price,
    loadMasters,
    restoreRows,
    load,

    /** Sets the price that is stored for the vehicle with which the form opens. */
    begin(storedPrice: StoredPrice) {
      stored = { price: storedPrice, vehicle: chosen() };
      unrestored = storedPrice;
      const { basePrice, lacksRows } = storedPrice;
      write({ basePrice, lacksRows: showsRows && lacksRows, priceState: 'AGREED' });
    },

    /**
     * Call this when another vehicle or sales type is chosen. With `keepsRows`, meant for another sales type, the
     * present taxes, charges and discounts stay until the new ones are loaded.
     */
    follow({ keepsRows }: { keepsRows: boolean }): Promise<void> {
      const own = ownPrice();
      unrestored = own?.isAgreed ? own : undefined;
      const former = eachKind(kind => read()[kind].map(row => ({ ...row, isFormer: true })));
      const rows = keepsRows ? former : noRows;
      write({ ...withBasePrice({ ...read(), ...rows }, 0), lacksRows: showsRows && !unrestored });
      return load();
    },

    /** Tells whether the price is complete. Loads again what couldn't be loaded before. */
    async settle(): Promise<boolean> {
      await price.requireData();
      return read().priceState !== 'MISSING' && !read().lacksRows;
    },
  };
}

export type VehiclePrice = ReturnType<typeof createVehiclePrice>;
