import { dayOf } from '@/core/dates/dates';
import { type Currency, setAuthData } from '@/core/store/auth';
import { store } from '@/core/store/store';
import {
  asId,
  asNumber,
  asRecord,
  asTextOrBlank,
  isUnreadable,
  orUnreadable,
  type Read,
} from '@/core/values/readers';
import { options } from '@/services/shapes/mastersShapes';
import { get, query } from '@/services/shapes/requests';
import { scope } from './scope';

/** The exchange rate may be missing or unreadable. It isn't needed, because prices are in the base currency anyway. */
const asBaseCurrency = asRecord({ type: asId, value: asTextOrBlank }, { exchangeRate: asNumber });
type BaseCurrencyRow = Read<typeof asBaseCurrency>;

/** Loads the base currencies. The caller passes the end of the URL: category and query. */
export const fetchBaseCurrenciesList = options(
  get('COMMON_MASTERS', 'BASE_CURRENCY', (suffix: string) => suffix),
  asBaseCurrency,
  'Error in Fetching Base Currency List',
);

const asDealerRow = asRecord({ code: asId, name: asTextOrBlank }, { exchangeRate: orUnreadable(asNumber) });

/**
 * Reads a currency of the dealer. If its exchange rate can't be read, the currency isn't offered, because no price
 * could be converted to it.
 */
function asDealerCurrency(value: unknown): Currency | undefined {
  const row = asDealerRow(value);
  if (!row || isUnreadable(row.exchangeRate)) return undefined;
  return { _id: row.code, value: row.name, exchangeRate: row.exchangeRate };
}

const fetchDealerCurrencies = options(
  get('COMMON_MASTERS', 'CURRENCIES', () => {
    const { lob, outletId } = scope();
    return query({ dealerCode: outletId, status: true, lob });
  }),
  asDealerCurrency,
  'Error in Fetching Currency List',
);

const asCurrency = ({ type, value, exchangeRate }: BaseCurrencyRow): Currency =>
  exchangeRate === undefined ? { _id: type, value } : { _id: type, value, exchangeRate };

/**
 * Stores the outlet's currencies in the session, the base currency first. If any of them can't be loaded, or there are
 * none at all, the stored ones stay.
 */
export async function getAllCurrenicesList(): Promise<void> {
  const { lob, outletId: currencyOutletId } = scope();
  const currencyDay = dayOf();
  const [base, dealer] = await Promise.all([
    fetchBaseCurrenciesList(`IDN/category/base_currency${query({ lob })}`),
    fetchDealerCurrencies(),
  ]);
  if (base.error || dealer.error) return;
  const currency = [...(base.data ?? []).map(asCurrency), ...(dealer.data ?? [])];
  if (currency.length > 0) store.dispatch(setAuthData({ currency, currencyDay, currencyOutletId }));
}
