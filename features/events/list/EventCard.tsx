import { StyleSheet, View } from 'react-native';
import { getFormatedDate } from '@/core/dates/dates';
import { usePart } from '@/core/screen/screenStore';
import { Config } from '@/core/settings/config';
import { type OptionItem } from '@/core/values/selection';
import { t } from '@/i18n/i18n';
import { CardList } from '@/widgets/cards/CardList';
import { StatusChip } from '@/widgets/cards/StatusChip';
import { TickBox } from '@/widgets/inputs/TickBox';
import { useIsTicked } from '@/widgets/list/usePagedList';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { lightColors } from '@/widgets/theme/theme';
import { space } from '@/widgets/theme/tokens';
import { LabelValueGrid } from '@/widgets/values/LabelValueGrid';
import { type EventList, type ListedEvent, mayBeCancelled } from './eventList';

const nameOf = (list: OptionItem[] | undefined, id: string | undefined) =>
  list?.find(({ _id }) => _id === id)?.value;

const colorOf = (status?: string) => {
  if (status === 'Active') return lightColors.primary;
  return status === 'Cancelled' ? lightColors.grey5 : lightColors.primaryRed;
};

/** An event in the list. It has a check box if it can still be cancelled. */
export function EventCard({ event, events }: { event: ListedEvent; events: EventList }) {
  const { statusList, eventTypeList, allAddressList } = usePart(events.search, state => state);
  const isTicked = useIsTicked(events.list, event._id);
  const status = nameOf(statusList, String(event.status));
  const regions = event.addressLevel1?.flatMap(id => nameOf(allAddressList, id) || []);
  return (
    <View style={styles.row}>
      {mayBeCancelled(event) && (
        <TickBox
          accessibilityLabel={event.name}
          checked={isTicked}
          onChange={() => events.list.tick(event._id)}
          style={styles.box}
          testID="event-tick"
        />
      )}
      <CardList containerStyle={[globalStyles.fill, styles.card]} testID="event-card">
        <View style={styles.chips}>
          <StatusChip
            backgroundColor={lightColors.background}
            borderColor={colorOf(status)}
            status={status ?? 'N/A'}
            textColor={colorOf(status)}
          />
          {event.createdBy === Config.DISTRIBUTOR && (
            <StatusChip status={t('event.headings.distributorCampaign')} />
          )}
        </View>
        <LabelValueGrid
          values={[
            { label: t('event.placeholders.eventName'), value: event.name },
            { label: t('event.placeholders.eventType'), value: nameOf(eventTypeList, event.type) },
            {
              label: t('event.placeholders.addressLevelOne'),
              value: regions?.join(' , '),
              isLate: (event.addressLevel1?.length ?? 0) > 1,
            },
            { label: t('event.placeholders.eventStartDate'), value: getFormatedDate(event.startDate) },
          ]}
        />
      </CardList>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', gap: space.md },
  box: { marginTop: space.lg },
  card: { gap: space.md, padding: 14 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
