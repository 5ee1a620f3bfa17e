import { isPrebookingFieldShown } from '@/core/settings/remoteSettings';
import { type OptionItem } from '@/core/values/selection';
import { type ServiceResult } from '@/services/serviceResult';
import { cachedList } from '@/services/shapes/cachedList';
import { options } from '@/services/shapes/mastersShapes';
import { typeAsId } from '@/services/shapes/options';
import { get, pathPiece, query } from '@/services/shapes/requests';
import { scope } from './scope';

/** Loads the genders. The caller passes the end of the URL: category and query. */
export const fetchGenderList = cachedList({
  isOpen: () => isPrebookingFieldShown('GENDER'),
  load: options(
    get('COMMON_MASTERS', 'EMPLOYEE_GENDER_LIST', (suffix: string) => suffix),
    typeAsId,
    'Error in Fetching Gender List',
  ),
  cached: lists => lists.genderList,
});
export const fetchMaritalStatus = options(
  get('COMMON_MASTERS', 'MARITEL_STATUS_LIST', (suffix: string) => suffix),
  typeAsId,
  'Error in Fetching Merital Status List',
);

// Identity documents

export function fetchIdProofList(category: string) {
  const suffix = `IDN/category/${pathPiece(category)}${query({ lob: scope().lob })}`;
  const fetchList = options(
    get('COMMON_MASTERS', 'ID_PROOF', () => suffix),
    typeAsId,
    `Error in Fetching ID_PROOF${suffix}`,
  );
  return fetchList();
}

/**
 * Loads the kinds of identity document that a customer can present as first and as second proof. Fails if either list
 * can't be loaded.
 */
export async function fetchIdProof(): Promise<
  ServiceResult<{ proofList1: OptionItem[]; proofList2: OptionItem[] }>
> {
  const [first, second] = await Promise.all([
    fetchIdProofList('employee_id_proof1'),
    fetchIdProofList('employee_id_proof2'),
  ]);
  if (!first.error && !second.error) {
    return { error: false, data: { proofList1: first.data ?? [], proofList2: second.data ?? [] } };
  }
  // If there is a more specific error, such as a lost connection, return it instead of the fixed text below.
  for (const list of [first, second]) if (list.error && list.data instanceof Error) return list;
  return { error: true, message: 'Error in Fetching ID_PROOF', data: { proofList1: [], proofList2: [] } };
}
