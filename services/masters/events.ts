import { wallClockText } from '@/core/dates/dates';
import { isFeatureEnabledGrowthBook } from '@/core/settings/remoteSettings';
import { type OptionItem } from '@/core/values/selection';
import { FetchType } from '@/services/fetchType';
import { type CommonMastersResponse } from '@/services/serviceResult';
import { cachedList } from '@/services/shapes/cachedList';
import { fromBody, options, typeAsId } from '@/services/shapes/mastersShapes';
import { get, given, put, query, write } from '@/services/shapes/requests';
import { fixedText, wholeBody } from '@/services/shapes/zepShapes';
import { scope } from './scope';

// Callers hand in the whole query, "?" included.

/** A new event. Days are "YYYY-MM-DD". */
export type EventPayload = {
  code: string;
  name: string;
  /** The id of the event type */
  type: string;
  dealerCode: string[];
  startDate: string;
  endDate: string;
  /** New enquiries may name the event until this day. */
  inquiryDate: string;
  /** The outlet's region; null when it couldn't be loaded */
  addressLevel1?: (string | null)[];
  addressLine1?: string;
  addressLine2?: string;
  latitude?: number | null;
  longitude?: number | null;
  eventCost?: number | null;
  dealerShare?: number | null;
  distributorShare?: number;
  remarks?: string | null;
  modelCode?: string[];
  variantCode?: string[];
  /** "Dealer" or "Distributor" */
  createdBy?: string;
  countryCode?: string;
  lob?: string;
  eventCreatorDealerCode?: string;
};

export type EventRow = EventPayload & {
  /** 1 for an active event, 2 for a cancelled one */
  status: 1 | 2;
};

const asEvent = ({ code, name }: EventRow): OptionItem => ({
  _id: code,
  value: name,
  displayLabel: isFeatureEnabledGrowthBook('APPEND_CODE_ON_EVENT_SUBSOURCE') ? `${code}: ${name}` : undefined,
});

const ACTIVE_ONLY = 'status=1';

/** Events as sources of leads. */
export const fetchEventCodeList = cachedList({
  load: options(
    get('COMMON_MASTERS', 'EVENTS', (wholeQuery: string) => wholeQuery),
    asEvent,
    'ERROR FETCHING EVENTS API',
  ),
  cached: ({ eventCodeList, inActiveEventCodeList }, [wholeQuery]: [string]) =>
    wholeQuery.includes(ACTIVE_ONLY) ? eventCodeList : [...eventCodeList, ...inActiveEventCodeList],
});

/** The events that an enquiry may name as its source: a new one those of this moment, a stored one all of the outlet. */
export function fetchSourceEvents(isNewEnquiry = true) {
  const { lob, outletId: dealerCode } = scope();
  const ofOutlet = { sort: 'status', lob, dealerCode };
  const now = wallClockText(undefined, true);
  const lastDay = isFeatureEnabledGrowthBook('EVENT_FETCH_TILL_EVENT_END_DATE') ? 'endDate' : 'inquiryDate';
  const ofNow = { ...ofOutlet, status: 1, startDate: now, [lastDay]: now };
  return fetchEventCodeList(query(isNewEnquiry ? ofNow : ofOutlet))(FetchType.ONLINE);
}

/** Types or statuses of events, after the category in the suffix. */
export const fetchEventTypeList = options(
  get('COMMON_MASTERS', 'EVENT_TYPE', (suffix: string) => suffix),
  typeAsId,
  'ERROR FETCHING EVENT TYPE API',
);

export const fetchEventList = fromBody(
  get('COMMON_MASTERS', 'EVENTS', (wholeQuery: string) => wholeQuery),
  Array.isArray,
  wholeBody<CommonMastersResponse<EventRow[]>>,
  'Error in Fetching Event List',
);
export const addEventAction = fixedText(
  write('COMMON_MASTERS', 'EVENTS', given<EventPayload>),
  wholeBody<CommonMastersResponse>,
  'Error in Add Event',
  'response',
);

export type EventCancellation = {
  cancelRemarks: string;
  status: number;
  eventCodes: string[];
};

export const addCancleReason = fixedText(
  put(
    'COMMON_MASTERS',
    'EVENTS',
    (_wholeQuery: string, cancellation: EventCancellation) => cancellation,
    wholeQuery => wholeQuery,
  ),
  wholeBody<CommonMastersResponse>,
  'Error in Cancel Reason',
  'response',
);
