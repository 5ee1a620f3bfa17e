import { type Currency } from '@/core/store/auth';
import { store } from '@/core/store/store';
import { getAllCurrenicesList } from '@/services/masters/currencies';

const known = () => store.getState().auth.currency ?? [];

/** The session's currencies, the base currency first. One that began without them asks again. */
export async function loadCurrencies(): Promise<Currency[]> {
  if (known().length === 0) await getAllCurrenicesList();
  return known();
}
