/*
 * Shows the notifications as a paged list with a header for filtering and for acting on a
 * selection. One object from `createNotifications` holds the list, the filter options and the
 * state of selection, reading and deletion. The header controls and each row subscribe to that
 * state themselves, so the screen component only puts the parts together. Actions go back to the
 * same object: the header acts on the selection, and a row acts on its own notification.
 */
import { useFocusEffect } from 'expo-router';
import { useCallback, useMemo, useRef, useState } from 'react';
import { View } from 'react-native';
import { usePart } from '@/core/screen/screenStore';
import { isOn } from '@/core/settings/remoteSettings';
import { SortByModalV2 } from '@/features/leads/controls/SortByModalV2';
import { t } from '@/i18n/i18n';
import { type NotificationRow } from '@/services/zep/notifications';
import { ChatBot } from '@/widgets/buttons/ChatBot';
import { PagedListView } from '@/widgets/list/PagedListView';
import { usePagedList } from '@/widgets/list/usePagedList';
import { type BottomSheetHandle } from '@/widgets/modals/BottomSheet';
import { ResourceView } from '@/widgets/resource/ResourceView';
import { LoadErrorNotice } from '@/widgets/states/LoadErrorNotice';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { createNotifications } from './createNotifications';
import { NotificationHeader } from './NotificationHeader';
import { NotificationItem } from './NotificationItem';
import { isItemSelected, type NotificationState, selectionSummary } from './notificationState';

type Notifications = ReturnType<typeof createNotifications>;

/**
 * Defined outside the components, so that the selector and the array below are the same at each
 * render.
 */
const whole = (state: NotificationState) => state;
const sheetStops = ['60%'];

/** The list of notifications. Each one opens the record that it is about. */
export function Notification() {
  const [notifications] = useState(createNotifications);
  const { list, fetchInitialData, handleRefresh } = notifications;
  // Runs each time the screen gets the focus, also when the user comes back from a record.
  // `useCallback` matters here, since the effect would run again after any render that passed a
  // new function. `void` drops the promise, because an effect may return only a cleanup function.
  useFocusEffect(useCallback(() => void fetchInitialData(), [fetchInitialData]));
  // The function stays the same as long as the screen is mounted. It needn't depend on the
  // selection, because each `Row` reads that from the state itself.
  const renderItem = useCallback(
    ({ item }: { item: NotificationRow }) => <Row item={item} key={item._id} notifications={notifications} />,
    [notifications],
  );
  return (
    <View style={globalStyles.container} testID="notification-screen">
      <Controls notifications={notifications} />
      <PagedListView
        columns={1}
        emptyTestID="notification-empty-list"
        header={<FailedRenewal notifications={notifications} />}
        list={list}
        reload={handleRefresh}
        renderItem={renderItem}
        testID="notification-list"
      />
      <ChatBot bottom={30} right={20} testID="notification-chatbot" />
    </View>
  );
}

function Controls({ notifications }: { notifications: Notifications }) {
  const { state, list, applyFilter, filterOptions, needFilterOptions } = notifications;
  // `selectionSummary` needs the whole state, so this component renders at each change of it.
  // Subscribing here rather than in `Notification` keeps the list out of that.
  const current = usePart(state, whole);
  const { filter = '' } = current;
  // Until the options have been loaded the sheet gets an empty list, and the `ResourceView` in its
  // notice stands for the state of the request.
  const options = usePart(filterOptions, ({ data }) => data) ?? [];
  const shown = usePagedList(list);
  const filterSheet = useRef<BottomSheetHandle>(null);

  // The options are requested only when the sheet is opened. It is presented first, so the user
  // needn't wait for the response to see it.
  function openFilterModal() {
    filterSheet.current?.present();
    needFilterOptions();
  }

  // Without a key the filter is removed, which is what `onClear` does.
  function applyAndClose(key?: string) {
    filterSheet.current?.forceClose();
    applyFilter(key);
  }

  return (
    <>
      <View testID="notification-header">
        <NotificationHeader
          {...selectionSummary(current, shown)}
          onCancelSelection={notifications.cancelSelection}
          onDelete={() => void notifications.deleteSelected()}
          onMarkAsRead={() => void notifications.markSelectedAsRead()}
          onSelectAll={notifications.toggleAll}
          openFilterModal={openFilterModal}
        />
      </View>
      <SortByModalV2
        bottomSheetModalRef={filterSheet}
        customLabel={t('enquiryList.actions.filterBy')}
        notice={<ResourceView of={filterOptions}>{() => null}</ResourceView>}
        onApply={applyAndClose}
        onClear={() => applyAndClose()}
        snapPoints={sheetStops}
        sortByDetails={filter}
        testID="notification-sort-modal"
        sortByList={options.map(option => ({ ...option, testID: `notification-filter-${option.key}` }))}
      />
    </>
  );
}

function FailedRenewal({ notifications: { list, handleRefresh } }: { notifications: Notifications }) {
  // The notice is for a failed request while older rows are still on show. Without rows there is
  // nothing to put it above, so it is left out.
  const { rows, failure } = usePagedList(list);
  return (
    <View style={{ minHeight: 1 }}>
      {failure && rows.length > 0 && <LoadErrorNotice onRetry={handleRefresh} text={failure} />}
    </View>
  );
}

/** A notification in the list. Undoing its deletion creates a new row, because the old one has shrunk to nothing. */
function Row({ item, notifications }: { item: NotificationRow; notifications: Notifications }) {
  const { state, toggle, handleOnNotificationPress, deleteOne, markAsRead } = notifications;
  const id = item._id;
  const isSelected = usePart(state, current => isItemSelected(current, id));
  const isMarkedAsRead = usePart(state, ({ read }) => read.includes(id));
  // Counts how often this notification was restored. If `restored` is a, b, a, the row of a has
  // the key 2 and that of b has 1. Each undo raises the number, and the new key makes React mount
  // a new item.
  const timesRestored = usePart(state, ({ restored }) => restored.filter(other => other === id).length);
  // The mark is laid over a copy, so the row in the list stays unchanged. The memo returns the
  // same object until the row or its mark changes.
  const shown = useMemo<NotificationRow>(
    () => (isMarkedAsRead ? { ...item, is_read: 1 } : item),
    [item, isMarkedAsRead],
  );
  return (
    <NotificationItem
      actionsEnabled={isOn('NOTIFICATION_ACTIONS')}
      isSelected={isSelected}
      item={shown}
      key={timesRestored}
      onLongPress={toggle}
      onPress={handleOnNotificationPress}
      onSwipeDelete={deleteOne}
      onSwipeMarkAsRead={markAsRead}
    />
  );
}
