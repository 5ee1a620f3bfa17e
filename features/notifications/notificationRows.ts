import { createScreenStore } from '@/core/screen/screenStore';
import { fetchNotifications, type NotificationRow } from '@/services/zep/notifications';
import { createPagedList, type PagedList, type PagedListState } from '@/widgets/list/pagedList';
import { type createNotificationState } from './notificationState';

type Filter = { notification_filters?: string[] };
type Rows = PagedListState<Filter, NotificationRow>;

const PAGE_SIZE = 20;

/**
 * Creates the list of notifications. Deleted notifications stay loaded and are only hidden. If a deletion is undone,
 * the row is therefore back in its place, and never twice, even if the list was reloaded in the meantime.
 */
export function createNotificationRows(
  state: ReturnType<typeof createNotificationState>,
): PagedList<Filter, NotificationRow> {
  /**
   * Whether the last loaded page was full. After an incomplete page, the next one is loaded only by scrolling: there
   * are probably no more notifications, even if the service's total is higher.
   */
  let wasLastPageFull = true;

  const loaded = createPagedList(async ({ page, ...filter }: Filter & { page: number }) => {
    const result = await fetchNotifications({
      skip: skipOf(page),
      limit: PAGE_SIZE,
      filter_exp: 'is_active=:is_active',
      exp_attr_value: { is_active: 1 },
      ...filter,
    });
    if (result.error || !result.data) return result;
    const { data, total_count: count } = result.data;
    wasLastPageFull = data.length === PAGE_SIZE;
    return { error: false, data: { data, count } };
  });

  const { change: show, ...shown } = createScreenStore((_: Rows, now: Rows) => now, loaded.read());

  /**
   * Returns how many notifications the service has to skip before a page. The service doesn't count deleted ones, so
   * the next page begins after the rows that are still in the list.
   */
  function skipOf(page: number): number {
    const isNextPage = page > loaded.read().page;
    return isNextPage ? shown.read().rows.length : (page - 1) * PAGE_SIZE;
  }

  function showWhatIsLeft(isRenewed: boolean) {
    const { deleted } = state.read();
    const all = loaded.read();
    const rows = all.rows.filter(row => !deleted.includes(row._id));
    show({ ...all, rows, total: all.total - (all.rows.length - rows.length) });
    // Load the next page if few rows are left. Usually scrolling loads it, but a list that is too short can't be
    // scrolled.
    const isShort = rows.length < PAGE_SIZE / 2;
    if (isRenewed && isShort && wasLastPageFull && !all.nextPageFailure) void loaded.loadNextPage();
  }
  // Load a further page only if the rows have changed, not after a page without new rows.
  loaded.subscribe((now, before) => showWhatIsLeft(now.rows !== before.rows));
  state.subscribe((now, before) => {
    if (now.deleted !== before.deleted) showWhatIsLeft(true);
  });

  return { ...loaded, ...shown };
}
