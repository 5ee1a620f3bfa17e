import { type Currency, setAuthData } from '@/core/store/auth';
import { store } from '@/core/store/store';
import { asId, asRecord, asTextOrBlank, mapped, type Read } from '@/core/values/readers';
import { options } from '@/services/shapes/mastersShapes';
import { get, query } from '@/services/shapes/requests';
import { asRate } from '@/services/shapes/zepShapes';
import { scope } from './scope';

const asBaseCurrency = asRecord({ type: asId, value: asTextOrBlank }, { exchangeRate: asRate });
type BaseCurrencyRow = Read<typeof asBaseCurrency>;

/** Loads the base currencies. The caller passes the whole suffix: category and query. */
export const fetchBaseCurrenciesList = options(
  get('COMMON_MASTERS', 'BASE_CURRENCY', (suffix: string) => suffix),
  asBaseCurrency,
  'Error in Fetching Base Currency List',
);

const fetchDealerCurrencies = options(
  get('COMMON_MASTERS', 'CURRENCIES', () => {
    const { lob, outletId } = scope();
    return query({ dealerCode: outletId, status: true, lob });
  }),
  mapped(
    asRecord({ code: asId, name: asTextOrBlank }, { exchangeRate: asRate }),
    ({ code, name, exchangeRate }): Currency => ({ _id: code, value: name, exchangeRate }),
  ),
  'Error in Fetching Currency List',
);

const asCurrency = ({ type, value, exchangeRate }: BaseCurrencyRow): Currency =>
  exchangeRate === undefined ? { _id: type, value } : { _id: type, value, exchangeRate };

/**
 * Stores the outlet's currencies in the session, the base currency first. If any of them can't be loaded, none are
 * stored.
 */
export async function getAllCurrenicesList(): Promise<void> {
  const [base, dealer] = await Promise.all([
    fetchBaseCurrenciesList(`IDN/category/base_currency${query({ lob: scope().lob })}`),
    fetchDealerCurrencies(),
  ]);
  if (base.error || dealer.error) return;
  store.dispatch(setAuthData({ currency: [...(base.data ?? []).map(asCurrency), ...(dealer.data ?? [])] }));
}
