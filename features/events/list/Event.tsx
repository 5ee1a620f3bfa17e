import { type ListRenderItem } from '@shopify/flash-list';
import { useIsFocused } from 'expo-router';
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { lateSaves } from '@/core/screen/lateSaves';
import { openOnce } from '@/core/screen/openOnce';
import { usePart } from '@/core/screen/screenStore';
import { t } from '@/i18n/i18n';
import { ChatBot } from '@/widgets/buttons/ChatBot';
import { CircularFloatingButton } from '@/widgets/buttons/CircularFloatingButton';
import { ListsNotice } from '@/widgets/form/ListsNotice';
import { PagedListView } from '@/widgets/list/PagedListView';
import { floatingPlace } from '@/widgets/options/FloatingButton';
import { ExpoIcons } from '@/widgets/theme/ExpoIcons';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { lightColors } from '@/widgets/theme/theme';
import { space } from '@/widgets/theme/tokens';
import { CancelEventsDialog } from './CancelEventsDialog';
import { EventCard } from './EventCard';
import { createEventList, type ListedEvent } from './eventList';
import { EventSearchCard } from './EventSearchCard';
import { EventsLine } from './EventsLine';

/** Lists the outlet's events. Leads can have an event as their source. */
export function Event() {
  const [events] = useState(createEventList);
  /** The events that were ticked when the user tapped "Cancel" */
  const [codesToCancel, setCodesToCancel] = useState<string[]>();
  const isFocused = useIsFocused();
  const lateSaveCount = usePart(lateSaves, count => count);
  useEffect(() => {
    if (isFocused) events.show();
  }, [events, isFocused, lateSaveCount]);
  const renderEvent = useCallback<ListRenderItem<ListedEvent>>(
    ({ item }) => <EventCard event={item} events={events} />,
    [events],
  );
  return (
    <View style={globalStyles.container} testID="events">
      <PagedListView
        header={
          <View style={styles.search}>
            <ListsNotice of={events.lists} />
            <EventSearchCard events={events} />
          </View>
        }
        list={events.list}
        pinned={<EventsLine events={events} onCancel={() => setCodesToCancel(events.tickedCodes())} />}
        reload={events.reload}
        renderItem={renderEvent}
        testID="event-list"
      />
      <CircularFloatingButton
        accessibilityLabel={t('common.topheaders.addEvent')}
        containerStyle={floatingPlace.corner}
        onClick={() => openOnce('/(protectedStack)/create-event')}
        testID="events-add-button"
      >
        <ExpoIcons color={lightColors.white} iconName="plus" iconSize={26} iconType="AntDesign" />
      </CircularFloatingButton>
      {codesToCancel && (
        <CancelEventsDialog
          onClose={() => setCodesToCancel(undefined)}
          onSubmit={async remark => {
            if (await events.cancelApiCall(codesToCancel, remark)) setCodesToCancel(undefined);
          }}
        />
      )}
      <ChatBot bottom={100} right={10} />
    </View>
  );
}

const styles = StyleSheet.create({ search: { gap: space.md } });
