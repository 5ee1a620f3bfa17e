import { fieldReducer } from '@/core/screen/fieldReducer';
import { countryPriceFormatter } from '@/core/values/numbers';
import { type CurrencyChoice, noCurrencies } from '@/features/pricing/currencies';
import { type AppliedRows, noRows, type PriceMasters } from '@/features/pricing/priceRows';
import { convertValueBasedOnCurrency } from '@/features/pricing/priceTotals';

/** A pre-booking's price. All amounts are in the base currency. */
export type PricingDetailsType = PriceMasters &
  AppliedRows &
  CurrencyChoice & {
    basePrice: number;
  };

export const initialPricingDetails: PricingDetailsType = {
  ...noCurrencies,
  taxList: [],
  chargesList: [],
  discountList: [],
  ...noRows,
  basePrice: 0,
};

export const pricingDetailsReducer = fieldReducer<PricingDetailsType>()({});

/** What the customer reads; nothing else of a pre-booking's price is converted. */
export const basePriceBasedOnExchangeRate = ({ basePrice, currencyValue }: PricingDetailsType) =>
  countryPriceFormatter(convertValueBasedOnCurrency(basePrice, currencyValue));
