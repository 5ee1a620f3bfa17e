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

/** Prices are in the base currency, so it does without a rate. */
const asBaseCurrency = asRecord({ type: asId, value: asTextOrBlank }, { exchangeRate: asNumber });
type BaseCurrencyRow = Read<typeof asBaseCurrency>;

/** The caller hands in the whole suffix: category and query. */
export const fetchBaseCurrenciesList = options(
  get('COMMON_MASTERS', 'BASE_CURRENCY', (suffix: string) => suffix),
  asBaseCurrency,
  'Error in Fetching Base Currency List',
);

const asDealerRow = asRecord({ code: asId, name: asTextOrBlank }, { exchangeRate: orUnreadable(asNumber) });

/** With a rate that can't be read, no price could be converted into it: it isn't offered. */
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

/** Keeps the currencies in which the outlet trades with the session, the base currency first; all of them or none. */
export async function getAllCurrenicesList(): Promise<void> {
  const [base, dealer] = await Promise.all([
    fetchBaseCurrenciesList(`IDN/category/base_currency${query({ lob: scope().lob })}`),
    fetchDealerCurrencies(),
  ]);
  if (base.error || dealer.error) return;
  store.dispatch(setAuthData({ currency: [...(base.data ?? []).map(asCurrency), ...(dealer.data ?? [])] }));
}
