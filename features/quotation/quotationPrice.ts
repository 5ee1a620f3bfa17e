import { idOf } from '@/core/values/selection';
import {
  lookUpBasePrice,
  lookUpPredefinedRows,
  type PricedVehicle,
  pricedVehicle,
} from '@/features/pricing/priceLookups';
import { type AppliedRows, noRows } from '@/features/pricing/priceRows';
import { type ServiceResult } from '@/services/serviceResult';
import { createFormLists } from '@/widgets/form/formLists';
import { type ReportError } from '@/widgets/form/options';
import { type QuotationState } from './quotationState';

/** Price and rows of the chosen vehicle. An answer for another one than is chosen by then is dropped. */
export function createQuotationPrice(
  read: () => QuotationState,
  write: (fields: Partial<QuotationState>) => void,
) {
  const price = createFormLists([]);

  const chosen = () => pricedVehicle(read(), idOf(read().salesTypeValue));

  async function lookUp<Data>(
    ask: (vehicle: PricedVehicle) => Promise<ServiceResult<Data>>,
    take: (data?: Data) => void,
    reportError: ReportError,
  ): Promise<boolean> {
    const vehicle = chosen();
    const result = await ask(vehicle);
    if (JSON.stringify(vehicle) !== JSON.stringify(chosen())) return true;
    if (result.error) reportError(result.message);
    else take(result.data);
    return !result.error;
  }

  /** The price of a stored quotation stands in for one that its vehicle no longer has. */
  const getBasePrice = (reportError: ReportError) =>
    lookUp(lookUpBasePrice, basePrice => write({ basePrice: basePrice || read().basePrice }), reportError);

  /** Those that stood there when the vehicle was chosen: the predefined ones take their place. */
  let rowsBefore: AppliedRows = noRows;

  /** Whether what is laid down for the vehicle is yet to come */
  let areRowsMissing = false;

  /** Rows that were entered since the choice stay, and count for a predefined one of the same master. */
  function takeRows(predefined?: AppliedRows) {
    areRowsMissing = false;
    if (!predefined) return;
    const joined = (list: keyof AppliedRows) => {
      const entered = read()[list].filter(row => !rowsBefore[list].includes(row));
      return [...predefined[list].filter(row => !entered.some(({ _id }) => _id === row._id)), ...entered];
    };
    write({
      appliedTaxes: joined('appliedTaxes'),
      appliedCharges: joined('appliedCharges'),
      appliedDiscounts: joined('appliedDiscounts'),
    });
  }

  function getPredefinedTaxDiscountChargesForVehicle(reportError: ReportError) {
    areRowsMissing = true;
    return lookUp(vehicle => lookUpPredefinedRows(vehicle, read()), takeRows, reportError);
  }

  return {
    /** What the vehicle is chosen from and its price made of, as a resource: without a part of it, nothing may be sent. */
    price,
    areRowsMissing: () => areRowsMissing,

    /** They come by themselves. What a quotation has of its rows from before stays, with or without those laid down. */
    async priceVehicle(rows: 'NEW' | 'STORED' | 'STORED_IN_PART' = 'NEW') {
      rowsBefore = rows === 'NEW' ? read() : noRows;
      await Promise.all([
        price.renew(getBasePrice),
        rows !== 'STORED' && price.renew(getPredefinedTaxDiscountChargesForVehicle),
      ]);
    },
  };
}

export type QuotationPrice = ReturnType<typeof createQuotationPrice>;
