import { type AddressLevel } from '@/core/settings/settingTypes';
import { type OptionItem } from '@/core/values/selection';
import { type CommonMastersResponse, type ServiceResult } from '@/services/serviceResult';
import { isInternetKnown } from '@/services/shapes/cachedList';
import { asReceived, fromBody, fromRows } from '@/services/shapes/mastersShapes';
import { get, pathPiece, query } from '@/services/shapes/requests';
import { bodyData } from '@/services/shapes/zepShapes';
import { scope } from './scope';

/** One place with the places around it. */
export type AddressRow = { [Level in `addressLevel${AddressLevel}`]?: { guid: string; name: string } };

type AddressResult<Data> = ServiceResult<Data, string, CommonMastersResponse<AddressRow[]>> & {
  /** How many there are on all pages */
  totalCount?: number;
};

/** The addresses of one form ask alike: what is on its way already answers them, too. */
const underWay = new Map<string, Promise<AddressResult<AddressRow[]>>>();

function fetchRows(slug: string) {
  const known = underWay.get(slug);
  if (known) return known;
  const ask = fromRows(
    get('COMMON_MASTERS', 'ADDRESS_BASE_URL', () => slug),
    asReceived<AddressRow[]>,
    `Error in Fetching Address List With Slug${slug}`,
  );
  const answer = ask().finally(() => underWay.delete(slug));
  underWay.set(slug, answer);
  return answer;
}

/** The slug is a level's number and the whole query. With a level, its places as options; without one, the rows. */
export function fetchAddressList(slug: string): Promise<AddressResult<AddressRow[]>>;
export function fetchAddressList(slug: string, level: AddressLevel): Promise<AddressResult<OptionItem[]>>;
export async function fetchAddressList(
  slug: string,
  level?: AddressLevel,
): Promise<AddressResult<AddressRow[] | OptionItem[]>> {
  if (!isInternetKnown()) return { error: false, data: [] };
  const result = await fetchRows(slug);
  if (result.error || !level) return result;
  const options = result.data?.flatMap(row => {
    const place = row[`addressLevel${level}`];
    return place ? [{ _id: place.guid, value: place.name }] : [];
  });
  return { ...result, data: options, totalCount: result.response?.totalRecords };
}

/** The chosen place within which others are looked for. */
export type ParentPlace = { level: AddressLevel; name: string };

const PAGE_SIZE = 25;

const active = () => ({ countryCode: 'IDN', lob: scope().lob, sort: 'name' });
const firstPage = { pageNumber: 1, pageSize: PAGE_SIZE };
const within = (parent?: ParentPlace) => parent && { [`level${parent.level}Name`]: parent.name };

/** The service gets some queries with an "&" before the first name, and may rely on it. */
const queryAfterAmpersand = (values: Parameters<typeof query>[0]) => query(values).replace('?', '?&');

/** A level's places, the first page of them. */
export const fetchPlaces = (level: AddressLevel, parent?: ParentPlace) =>
  fetchAddressList(
    level +
      (parent
        ? query({ status: true, ...within(parent), ...active(), ...firstPage })
        : queryAfterAmpersand({ ...active(), ...firstPage, status: true })),
    level,
  );

/** A further page of them, or those whose name is like a text. */
export const fetchPlacesLike = (
  level: AddressLevel,
  { parent, pageNumber, searchText }: { parent?: ParentPlace; pageNumber: number; searchText: string },
) =>
  fetchAddressList(
    level +
      queryAfterAmpersand({
        ...active(),
        pageSize: PAGE_SIZE,
        status: true,
        ...within(parent),
        pageNumber,
        ...(searchText && { name: searchText, fuzzy: true }),
      }),
    level,
  );

/** A postal code with the places around it; without a name, the first of all postal codes. */
export const fetchPostalCodes = (name?: string) =>
  fetchAddressList(`5${query({ status: true, name, ...active(), ...firstPage })}`);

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
