import { type Currency, setAuthData } from '@/core/store/auth';
import { store } from '@/core/store/store';
import { asReceived, fromRows } from '@/services/shapes/mastersShapes';
import { get, query } from '@/services/shapes/requests';
import { scope } from './scope';

type BaseCurrencyRow = {
  type: string;
  value: string;
  exchangeRate?: number;
};

/** The caller hands in the whole suffix: category and query. */
export const fetchBaseCurrenciesList = fromRows(
  get('COMMON_MASTERS', 'BASE_CURRENCY', (suffix: string) => suffix),
  asReceived<BaseCurrencyRow[]>,
  'Error in Fetching Base Currency List',
);

const fetchDealerCurrencies = fromRows(
  get('COMMON_MASTERS', 'CURRENCIES', () => {
    const { lob, outletId } = scope();
    return query({ dealerCode: outletId, status: true, lob });
  }),
  (rows: { code: string; name: string; exchangeRate?: number }[]) =>
    rows.map(({ code, name, exchangeRate }): Currency => ({ _id: code, value: name, exchangeRate })),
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
