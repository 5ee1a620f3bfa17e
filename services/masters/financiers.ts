import { getUrlFromConfigurations } from '@/core/http/endpoints';
import { options } from '@/services/shapes/mastersShapes';
import { codeAndName } from '@/services/shapes/options';
import { get, query } from '@/services/shapes/requests';
import { scope } from './scope';

/** Loads the banks and leasing companies of the outlet. */
export function fetchBankList(category = 1) {
  const { lob, outletId } = scope();
  const filters = query({ category, dealerCode: outletId, status: true, lob });
  const fetchList = options(
    get('COMMON_MASTERS', 'PARTIES_SEARCH', () => filters),
    codeAndName,
    `Error in Fetching ${getUrlFromConfigurations('COMMON_MASTERS', 'PARTIES_SEARCH', filters)}`,
  );
  return fetchList();
}
