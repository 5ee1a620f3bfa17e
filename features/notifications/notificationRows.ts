import { createScreenStore } from '@/core/screen/screenStore';
import { fetchNotifications, type NotificationRow } from '@/services/zep/notifications';
import { createPagedList, type PagedList, type PagedListState } from '@/widgets/list/pagedList';
import { type createNotificationState } from './notificationState';

type Filter = { notification_filters?: string[] };
type Rows = PagedListState<Filter, NotificationRow>;

const PAGE_SIZE = 20;

/**
 * Creates the list of the loaded notifications without the deleted ones. Deleted rows are only hidden. If a deletion is
 * undone, the row is therefore back in its place, exactly once, whatever was loaded meanwhile.
 */
export function createNotificationRows(
  state: ReturnType<typeof createNotificationState>,
): PagedList<Filter, NotificationRow> {
  /**
   * Whether the last loaded page was full. If it wasn't, only scrolling loads the next page, because the service may
   * count more notifications than it has.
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
   * Returns how many notifications a page skips. The service doesn't count deleted ones, so the next page begins after
   * the rows that are left in the list.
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
  // If a page brings no new row, no further page is loaded.
  loaded.subscribe((now, before) => showWhatIsLeft(now.rows !== before.rows));
  state.subscribe((now, before) => {
    if (now.deleted !== before.deleted) showWhatIsLeft(true);
  });

  return { ...loaded, ...shown };
}
