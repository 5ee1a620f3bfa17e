import { isFeatureEnabledGrowthBook } from '@/core/settings/remoteSettings';
import { type OptionItem } from '@/core/values/selection';
import { type CommonMastersResponse } from '@/services/serviceResult';
import { cachedList } from '@/services/shapes/cachedList';
import { fromBody, options, typeAndValue } from '@/services/shapes/mastersShapes';
import { get, given, put, write } from '@/services/shapes/requests';
import { fixedText, wholeBody } from '@/services/shapes/zepShapes';

// Callers hand in the whole query, "?" included.

export type EventRow = {
  code: string;
  name: string;
  [field: string]: unknown;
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

/** Types or statuses of events, after the category in the suffix. */
export const fetchEventTypeList = options(
  get('COMMON_MASTERS', 'EVENT_TYPE', (suffix: string) => suffix),
  typeAndValue,
  'ERROR FETCHING EVENT TYPE API',
);

export const fetchEventList = fromBody(
  get('COMMON_MASTERS', 'EVENTS', (wholeQuery: string) => wholeQuery),
  Array.isArray,
  wholeBody<CommonMastersResponse<EventRow[]>>,
  'Error in Fetching Event List',
);
export const addEventAction = fixedText(
  write('COMMON_MASTERS', 'EVENTS', given<object>),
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
