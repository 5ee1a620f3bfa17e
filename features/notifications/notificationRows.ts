import { createScreenStore } from '@/core/screen/screenStore';
import { fetchNotifications, type NotificationRow } from '@/services/zep/notifications';
import { createPagedList, type PagedList, type PagedListState } from '@/widgets/list/pagedList';
import { type createNotificationState } from './notificationState';

type Filter = { notification_filters?: string[] };
type Rows = PagedListState<Filter, NotificationRow>;

const PAGE_SIZE = 20;

/**
 * The loaded notifications without those deleted since. What is deleted only stands beside them: taken back, a row is in
 * its place again, once, whatever was loaded meanwhile.
 */
export function createNotificationRows(
  state: ReturnType<typeof createNotificationState>,
): PagedList<Filter, NotificationRow> {
  /** The service may count more than it has. After a page that wasn't full, only a scroll asks for another. */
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

  /** The service counts without what was deleted, so that the next page begins after what is left here. */
  function skipOf(page: number): number {
    const isNextPage = page > loaded.read().page;
    return isNextPage ? shown.read().rows.length : (page - 1) * PAGE_SIZE;
  }

  function showWhatIsLeft(isRenewed: boolean) {
    const { deleted } = state.read();
    const all = loaded.read();
    const rows = all.rows.filter(row => !deleted.includes(row._id));
    show({ ...all, rows, total: all.total - (all.rows.length - rows.length) });
    // A list that has become too short to be scrolled would never ask for more.
    const isShort = rows.length < PAGE_SIZE / 2;
    if (isRenewed && isShort && wasLastPageFull && !all.nextPageFailure) void loaded.loadNextPage();
  }
  // A page without a new row isn't followed by another.
  loaded.subscribe((now, before) => showWhatIsLeft(now.rows !== before.rows));
  state.subscribe((now, before) => {
    if (now.deleted !== before.deleted) showWhatIsLeft(true);
  });

  return { ...loaded, ...shown };
}
