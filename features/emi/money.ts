import { getCurrencySymbol } from '@/core/settings/build';
import { countryPriceFormatter } from '@/core/values/numbers';

/** Some places want blanks between the symbol and the digits. */
export const money = (amount: number, blanks = '') =>
  `${getCurrencySymbol()}${blanks}${countryPriceFormatter(amount)}`;
