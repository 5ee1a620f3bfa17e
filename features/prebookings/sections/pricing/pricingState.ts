import { fieldReducer } from '@/core/screen/fieldReducer';
import { type Currency } from '@/core/store/auth';
import { countryPriceFormatter } from '@/core/values/numbers';
import { type SelectionValue, storedSelection } from '@/core/values/selection';
import { type AppliedRows, noRows, type PriceMasters, restoredRows } from '@/features/pricing/priceRows';
import { convertValueBasedOnCurrency } from '@/features/pricing/priceTotals';
import { type PrebookingFields } from '@/services/zep/prebookingRecord';

/** A pre-booking's price. All amounts are in the base currency. */
export type PricingDetailsType = PriceMasters &
  AppliedRows & {
    currencyList: Currency[];
    currencyValue: SelectionValue<Currency> | null;
    basePrice: number;
  };

export const initialPricingDetails: PricingDetailsType = {
  currencyList: [],
  currencyValue: null,
  taxList: [],
  chargesList: [],
  discountList: [],
  ...noRows,
  basePrice: 0,
};

export const pricingDetailsReducer = fieldReducer<PricingDetailsType>()({
  PREDEFINE_DATA(next, value: Partial<PricingDetailsType>) {
    Object.assign(next, value);
  },
});

/** What the customer reads; nothing else of a pre-booking's price is converted. */
export const basePriceBasedOnExchangeRate = ({ basePrice, currencyValue }: PricingDetailsType) =>
  countryPriceFormatter(convertValueBasedOnCurrency(basePrice, currencyValue));

/** The price of a stored pre-booking, in its own currency, even if that is no longer offered. */
export const prefillPricingDetailsFromPrebookingDetails = (
  record: PrebookingFields,
  lists: PriceMasters & Pick<PricingDetailsType, 'currencyList'>,
): Partial<PricingDetailsType> => ({
  ...restoredRows(record, lists),
  ...(record.currency_id && {
    currencyValue: storedSelection(lists.currencyList, record.currency_id, record.currency_name),
  }),
});
