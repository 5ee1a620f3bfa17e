import { formatDateTimeTimezone } from '@/core/dates/dates';
import { fieldReducer } from '@/core/screen/fieldReducer';
import { type PickedDateRange } from '@/core/store/dateTimePicker';
import { idOf, type OptionItem, type SelectionValue } from '@/core/values/selection';
import { t } from '@/i18n/i18n';

/** What the list of events is searched and filtered by. A list is undefined while it is on its way. */
export type EventSearch = {
  eventCodeNameTypeList: OptionItem[] | undefined;
  eventCodeNameValue: SelectionValue | null;
  eventTypeList: OptionItem[] | undefined;
  eventTypeValue: SelectionValue | null;
  /** The days that were picked, "YYYY-MM-DD" */
  dateRange: { startDate?: string; endDate?: string };
  statusList: OptionItem[];
  /** The one that is ticked in the filter */
  statusId: string | undefined;
  /** The regions, for the cards */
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

/** What the service is asked for, without the page. */
export type EventQuery = {
  eventCode?: string;
  type?: string;
  startDate?: string;
  endDate?: string;
  status: string;
};

export const activeEvents: EventQuery = { status: '1' };

/** Without a ticked status the list shows the active events. */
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

/** The number on the filter. It has never counted the last status. */
export const getFilterCount = ({ statusList, statusId }: EventSearch) =>
  statusList.slice(0, -1).filter(({ _id }) => _id === statusId).length;

/** Why a range can't be taken. Only a typed one can be wrong. */
export function refuseRange({ startDate, endDate }: PickedDateRange): string | undefined {
  if (!startDate) return t('event.errors.selectStartDate');
  if (!endDate) return t('event.errors.selectEndDate');
  return formatDateTimeTimezone(startDate) > formatDateTimeTimezone(endDate)
    ? t('event.errors.startDateLessThanEndDate')
    : undefined;
}
