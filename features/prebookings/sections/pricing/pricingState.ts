import { fieldReducer } from '@/core/screen/fieldReducer';
import { countryPriceFormatter } from '@/core/values/numbers';
import { type CurrencyChoice, noCurrencies } from '@/features/pricing/currencies';
import { convertValueBasedOnCurrency } from '@/features/pricing/priceTotals';
import { noPrice, type VehiclePriceFields } from '@/features/pricing/vehiclePrice';

/** A pre-booking's price. All amounts are in the base currency. */
export type PricingDetailsType = VehiclePriceFields & CurrencyChoice;

export const initialPricingDetails: PricingDetailsType = { ...noCurrencies, ...noPrice };

export const pricingDetailsReducer = fieldReducer<PricingDetailsType>()({});

/**
 * Returns the base price in the currency that the customer has requested. No other amount of a pre-booking is
 * converted.
 */
export const basePriceBasedOnExchangeRate = ({ basePrice, currencyValue }: PricingDetailsType) =>
  countryPriceFormatter(convertValueBasedOnCurrency(basePrice, currencyValue));
