import { type ServiceResult } from '@/services/serviceResult';
import { createFormLists } from '@/widgets/form/formLists';
import { type ReportError, untilLoaded } from '@/widgets/form/options';
import { restoredPrice, withBasePrice } from './agreedRows';
import { loadPriceMasters, lookUpBasePrice, lookUpPredefinedRows, type PricedVehicle } from './priceLookups';
import { type AppliedRows, eachKind, noRows, type PriceMasters, type SavedRows } from './priceRows';

/** In a form's section. */
export type VehiclePriceFields = PriceMasters &
  AppliedRows & {
    basePrice: number;
    /**
     * The base price was agreed on and is stored, or was loaded for this vehicle. MISSING is one that is on its way or couldn't
     * be loaded. A vehicle that isn't chosen to the end, or isn't sold in this way, has NONE.
     */
    priceState: 'AGREED' | 'LOADED' | 'MISSING' | 'NONE';
    /** The rows that are laid down for the vehicle are still to come. */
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

/** What a record or a draft says of its price. */
export type StoredPrice = SavedRows &
  Pick<VehiclePriceFields, 'basePrice' | 'lacksRows'> & {
    /** It holds for as long as the vehicle is the same. Otherwise it stands in for one that can't be loaded. */
    isAgreed: boolean;
  };

const hasRows = ({ taxes, charges, discounts }: SavedRows) =>
  [taxes, charges, discounts].some(rows => rows?.length);

/**
 * Rows that are laid down take the place of those of the former sales type, and leave what was entered since. Where none
 * are laid down, the former ones stay.
 */
const joinedRows = (present: AppliedRows, laidDown: AppliedRows | undefined): AppliedRows =>
  eachKind(kind => {
    if (!laidDown) return present[kind].map(row => ({ ...row, isFormer: false }));
    const entered = present[kind].filter(row => !row.isFormer);
    return [...laidDown[kind].filter(row => !entered.some(({ _id }) => _id === row._id)), ...entered];
  });

type Form = {
  /** The one that is chosen now, and how it is sold */
  vehicle: () => PricedVehicle;
  read: () => VehiclePriceFields;
  write: (fields: Partial<VehiclePriceFields>) => void;
  /** Whether the form shows taxes, charges and discounts. Otherwise those that were agreed stay with any vehicle. */
  showsRows: boolean;
  /** Whether an answer still matters */
  isWanted?: () => boolean;
};

/** What the vehicle of a form costs. An answer about another one than is chosen by then is dropped. */
export function createVehiclePrice({ vehicle, read, write, showsRows, isWanted = () => true }: Form) {
  const chosen = () => JSON.stringify(vehicle());

  /** The price with which the form was opened, and its vehicle */
  let stored: { price: StoredPrice; vehicle: string } | undefined;
  const ownPrice = () => (stored?.vehicle === chosen() ? stored.price : undefined);

  /** A stored price whose rows wait for their masters: without these, nobody could tell what hangs on what. */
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
    // Rows that nobody sees are computed with them.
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

  async function restoreRows(say?: ReportError): Promise<boolean> {
    if (!(await loadMasters(say))) return false;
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
    /** What the price is made of, as a resource that its page shows */
    price,
    loadMasters,
    restoreRows,
    load,

    /** Takes over the price that is stored for the vehicle with which the form opens. */
    begin(storedPrice: StoredPrice) {
      stored = { price: storedPrice, vehicle: chosen() };
      unrestored = storedPrice;
      const { basePrice, lacksRows } = storedPrice;
      write({ basePrice, lacksRows: showsRows && lacksRows, priceState: 'AGREED' });
    },

    /** Another vehicle was chosen or, if it keeps its rows until the new ones are there, another way to sell it. */
    follow({ keepsRows }: { keepsRows: boolean }): Promise<void> {
      const own = ownPrice();
      unrestored = own?.isAgreed ? own : undefined;
      const former = eachKind(kind => read()[kind].map(row => ({ ...row, isFormer: true })));
      const rows = keepsRows ? former : noRows;
      write({ ...withBasePrice({ ...read(), ...rows }, 0), lacksRows: showsRows && !unrestored });
      return load();
    },

    /** Whether nothing of the price is missing. What couldn't be loaded is asked for once more. */
    async settle(): Promise<boolean> {
      await price.requireData();
      return read().priceState !== 'MISSING' && !read().lacksRows;
    },
  };
}

export type VehiclePrice = ReturnType<typeof createVehiclePrice>;
