import { type OptionItem } from '@/core/values/selection';
import { type CommonMastersResponse, type ServiceResult } from '@/services/serviceResult';
import { isInternetKnown } from '@/services/shapes/cachedList';
import { asReceived, fromBody, fromRows } from '@/services/shapes/mastersShapes';
import { get, pathPiece, query } from '@/services/shapes/requests';
import { bodyData } from '@/services/shapes/zepShapes';
import { scope } from './scope';

type AddressLevel = 1 | 2 | 3 | 4 | 5;

/** One place with the places around it, from the largest (level 1) down. */
export type AddressRow = { [Level in `addressLevel${AddressLevel}`]?: { guid: string; name: string } };

type AddressResult<Data> = ServiceResult<Data, string, CommonMastersResponse<AddressRow[]>> & {
  /** How many there are on all pages */
  totalCount?: number;
};

/** The slug is a level's number and the whole query. With a level, its places as options; without one, the rows. */
export function fetchAddressList(slug: string): Promise<AddressResult<AddressRow[]>>;
export function fetchAddressList(slug: string, level: AddressLevel): Promise<AddressResult<OptionItem[]>>;
export async function fetchAddressList(
  slug: string,
  level?: AddressLevel,
): Promise<AddressResult<AddressRow[] | OptionItem[]>> {
  if (!isInternetKnown()) return { error: false, data: [] };
  const fetchRows = fromRows(
    get('COMMON_MASTERS', 'ADDRESS_BASE_URL', () => slug),
    asReceived<AddressRow[]>,
    `Error in Fetching Address List With Slug${slug}`,
  );
  const result = await fetchRows();
  if (result.error || !level) return result;
  const options = result.data?.flatMap(row => {
    const place = row[`addressLevel${level}`];
    return place ? [{ _id: place.guid, value: place.name }] : [];
  });
  return { ...result, data: options, totalCount: result.response?.totalRecords };
}

export const fetchAddressOneList = fromRows(
  get('COMMON_MASTERS', 'ADDRESS_ONE', (suffix: string) => suffix),
  asReceived<AddressRow[]>,
  'Error in Adderss One List',
);

const isFilled = (record: unknown) => Object.keys(Object(record)).length > 0;

/** The current outlet's own record, which holds its address. */
export const fetAddressOneList = fromBody(
  get('COMMON_MASTERS', 'GET_TEAM_LEADS', () => {
    const { lob, outletId } = scope();
    return pathPiece(outletId) + query({ status: true, lob });
  }),
  isFilled,
  bodyData<AddressRow & Record<string, unknown>>,
  'Error in Fetching Address One List',
);
