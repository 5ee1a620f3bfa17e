import { getCurrencySymbol } from '@/core/settings/build';
import { countryPriceFormatter } from '@/core/values/numbers';

/** Formats an amount with its currency. `blanks` are put between the symbol and the digits. */
export const money = (amount: number, blanks = '') =>
  `${getCurrencySymbol()}${blanks}${countryPriceFormatter(amount)}`;
