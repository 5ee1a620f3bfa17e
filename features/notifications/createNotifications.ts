import { once } from '@/core/screen/openOnce';
import { toast } from '@/core/screen/toast';
import { isOn } from '@/core/settings/remoteSettings';
import { setDisableFetchNotificationList } from '@/core/store/app';
import { store } from '@/core/store/store';
import { fetchFilterList } from '@/services/zep/filters';
import { type NotificationRow, type NotificationStatusUpdate } from '@/services/zep/notifications';
import { submission } from '@/widgets/form/submission';
import { createResource } from '@/widgets/resource/resource';
import { handleNotificationNavigation } from './notificationNavigation';
import { createNotificationRows } from './notificationRows';
import {
  allToggled,
  createNotificationState,
  getSelectionPayload,
  isItemSelected,
  noSelection,
  selectionSummary,
  toggled,
} from './notificationState';
import { updateStatus, updateUnlessUndone } from './undoableUpdate';

/** Time until a deleted row has folded away, in milliseconds */
const FOLD_MS = 350;

/** Creates the list of notifications, with its actions. */
export function createNotifications() {
  const state = createNotificationState();
  const { read, change } = state;
  const list = createNotificationRows(state);

  const query = () => {
    const { filter } = read();
    return filter === undefined ? {} : { notification_filters: [filter] };
  };

  const filterOptions = createResource(async () => {
    const result = await fetchFilterList({ key: ['notification_filters'] });
    if (result.error) return result;
    const choices = result.data && Object.entries(result.data.filterData[0]?.data ?? {});
    return { error: false as const, data: choices?.map(([key, label]) => ({ key, label })) };
  });

  /**
   * Loads the notifications if `reloadNotificationList` was called since the last load, or if none have been loaded
   * yet. If the user only returns to the list, for example from an enquiry, the loaded notifications stay.
   */
  async function fetchInitialData() {
    if (store.getState().app.disableFetchNotificationList && list.read().body) return;
    if (isOn('NOTIFICATION_FILTER')) void filterOptions.load();
    await list.loadList(query());
    store.dispatch(setDisableFetchNotificationList(true));
  }

  function applyFilter(filter?: string) {
    change({ filter });
    void list.loadList(query());
  }

  const toggle = (id: string) => change(toggled(read(), id, list.read().total));

  function handleOnNotificationPress(item: NotificationRow) {
    if (selectionSummary(read(), list.read()).isSelectionMode) return toggle(item._id);
    once(item._id, () => {
      if (item.is_read === 0) void updateStatus({ id: item._id });
      handleNotificationNavigation(item, 'NOTIFICATION_SCREEN');
    });
  }

  function markAsRead({ _id: id, is_read: isRead }: NotificationRow) {
    if (isRead === 1) return;
    change({ read: [...read().read, id] });
    updateUnlessUndone({
      update: { ids: [id], selectAll: false },
      done: 'notifications.toasts.markedAsRead',
      failed: 'notifications.toasts.failedToMarkAsRead',
      takeBack: () => change({ read: read().read.filter(other => other !== id) }),
    });
  }

  function deleteOne({ _id: id }: NotificationRow) {
    const folding = setTimeout(() => change({ deleted: [...read().deleted, id] }), FOLD_MS);
    updateUnlessUndone({
      update: { ids: [id], selectAll: false, is_deleted: 1 },
      done: 'notifications.toasts.notificationDeleted',
      failed: 'notifications.toasts.failedToDelete',
      takeBack() {
        clearTimeout(folding);
        const { deleted, restored } = read();
        change({ deleted: deleted.filter(other => other !== id), restored: [...restored, id] });
      },
    });
  }

  /** Creates an action that updates the selected notifications. `take` applies the same change to the loaded rows. */
  const updateSelected = (extra: NotificationStatusUpdate, take: (ids: string[]) => void) =>
    submission(async () => {
      const selection = read();
      const result = await updateStatus({ ...getSelectionPayload(selection), ...extra });
      if (result.error) return toast.error(result.message);
      const rows = list.read().rows.filter(row => isItemSelected(selection, row._id));
      take(rows.map(row => row._id));
      change(noSelection);
      if (result.message) toast.success(result.message);
    });

  return {
    state,
    list,
    fetchInitialData,
    handleRefresh: () => list.reloadList(query()),
    filterOptions,
    /** Loads the filter's options, unless they are already loaded. Called when the user opens the filter. */
    needFilterOptions() {
      const { data, isLoading } = filterOptions.read();
      if (isOn('NOTIFICATION_FILTER') && !data?.length && !isLoading) void filterOptions.load();
    },
    applyFilter,
    handleOnNotificationPress,
    toggle,
    toggleAll: () => change(allToggled(read(), list.read())),
    cancelSelection: () => change(noSelection),
    markAsRead,
    deleteOne,
    markSelectedAsRead: updateSelected({}, ids => change({ read: [...read().read, ...ids] })),
    deleteSelected: updateSelected({ is_deleted: 1 }, ids => {
      change({ deleted: [...read().deleted, ...ids] });
      // Reload the list, because the selection may have included notifications that weren't loaded yet.
      void list.reloadList();
    }),
  };
}
