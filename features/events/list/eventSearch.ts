import { formatDateTimeTimezone } from '@/core/dates/dates';
import { fieldReducer } from '@/core/screen/fieldReducer';
import { type PickedDateRange } from '@/core/store/dateTimePicker';
import { idOf, type OptionItem, type SelectionValue } from '@/core/values/selection';
import { t } from '@/i18n/i18n';

/** The search and filters of the event list. A list of options is undefined while it is loading. */
export type EventSearch = {
  eventCodeNameTypeList: OptionItem[] | undefined;
  eventCodeNameValue: SelectionValue | null;
  eventTypeList: OptionItem[] | undefined;
  eventTypeValue: SelectionValue | null;
  /** The days that were picked, "YYYY-MM-DD" */
  dateRange: { startDate?: string; endDate?: string };
  statusList: OptionItem[];
  /** The status that is ticked in the filter */
  statusId: string | undefined;
  /** All regions. The event cards look up the names of their regions here */
  allAddressList: OptionItem[];
};

export const initialEventSearch: EventSearch = {
  eventCodeNameTypeList: undefined,
  eventCodeNameValue: null,
  eventTypeList: undefined,
  eventTypeValue: null,
  dateRange: {},
  statusList: [],
  statusId: undefined,
  allAddressList: [],
};

export const addEventDetailsInfoReducer = fieldReducer<EventSearch>()({
  CLEAR_ALL(next) {
    const { eventCodeNameValue, eventTypeValue, dateRange, statusId } = initialEventSearch;
    Object.assign(next, { eventCodeNameValue, eventTypeValue, dateRange, statusId });
  },
});

/** The parameters of a request for events, except the page number */
export type EventQuery = {
  eventCode?: string;
  type?: string;
  startDate?: string;
  endDate?: string;
  status: string;
};

export const activeEvents: EventQuery = { status: '1' };

/** Returns the request for the ticked status. If no status is ticked, the list shows the active events. */
export const statusQuery = ({ statusId = activeEvents.status }: EventSearch): EventQuery => ({
  status: statusId,
});

export const searchQuery = (search: EventSearch): EventQuery => ({
  eventCode: idOf(search.eventCodeNameValue),
  type: idOf(search.eventTypeValue),
  ...search.dateRange,
  ...statusQuery(search),
});

export const showsActiveEvents = (search: EventSearch) => statusQuery(search).status === activeEvents.status;

/**
 * Returns the number of ticked statuses for the filter button. The last status of the list isn't counted, and never has
 * been.
 */
export const getFilterCount = ({ statusList, statusId }: EventSearch) =>
  statusList.slice(0, -1).filter(({ _id }) => _id === statusId).length;

/** Returns why a date range is refused, or undefined if it is valid. Only a typed range can be wrong. */
export function refuseRange({ startDate, endDate }: PickedDateRange): string | undefined {
  if (!startDate) return t('event.errors.selectStartDate');
  if (!endDate) return t('event.errors.selectEndDate');
  return formatDateTimeTimezone(startDate) > formatDateTimeTimezone(endDate)
    ? t('event.errors.startDateLessThanEndDate')
    : undefined;
}
