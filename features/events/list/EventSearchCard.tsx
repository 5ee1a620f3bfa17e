import { StyleSheet, View } from 'react-native';
import { getDatePlaceholder, getFormatedDate } from '@/core/dates/dates';
import { usePart } from '@/core/screen/screenStore';
import { isOn } from '@/core/settings/remoteSettings';
import { t } from '@/i18n/i18n';
import { Button } from '@/widgets/buttons/Button';
import { AccordianBox } from '@/widgets/cards/AccordianBox';
import { DropDown } from '@/widgets/dropdowns/DropDown';
import { AdaptiveGrid } from '@/widgets/layout/AdaptiveGrid';
import { DateInputField } from '@/widgets/pickers/DateInputField';
import { space } from '@/widgets/theme/tokens';
import { useIsSideBySide } from '@/widgets/theme/useResponsiveLayout';
import { type EventList } from './eventList';
import { type EventSearch } from './eventSearch';

function rangeText({ startDate, endDate }: EventSearch['dateRange']) {
  if (startDate && endDate) {
    return [startDate, endDate].map(day => getFormatedDate(day, 'DATE_RANGE')).join(' - ');
  }
  // Without a calendar, the user types the date range. The field's label then shows the format, so no placeholder is
  // needed.
  return isOn('CALENDAR_AND_TIME_PICKER_ENABLE') ? getDatePlaceholder('DATE_RANGE') : '';
}

/** Searches events by name, type and days. The search starts only when its button is tapped. */
export function EventSearchCard({ events }: { events: EventList }) {
  const search = usePart(events.search, state => state);
  // On a phone in landscape, save height, otherwise the card would cover all events.
  const isTurned = useIsSideBySide(500);
  return (
    <AccordianBox isExpanded={!isTurned} testID="event-search" title={t('event.headings.searchAndModify')}>
      <View style={styles.fields}>
        <AdaptiveGrid columns={isTurned ? 3 : undefined} gap={space.md}>
          <DropDown
            data={search.eventCodeNameTypeList}
            isSearchEnable
            label={t('event.placeholders.eventName')}
            onChange={value => events.onSearchChange('EVENT_CODE_NAME_VALUE', value)}
            testID="event-search-name"
            value={search.eventCodeNameValue}
          />
          <DropDown
            data={search.eventTypeList}
            isSearchEnable
            label={t('event.placeholders.eventType')}
            onChange={value => events.onSearchChange('EVENT_TYPE_VALUE', value)}
            testID="event-search-type"
            value={search.eventTypeValue}
          />
          <DateInputField
            label={t('enquiryList.actions.dateRange')}
            onChangeText={events.clearDateRange}
            onPress={events.onDateRangeClick}
            testID="event-search-range"
            type="DATE_RANGE"
            value={rangeText(search.dateRange)}
          />
        </AdaptiveGrid>
        <View style={styles.buttons}>
          <Button
            buttonColorVariant="white"
            buttonRounded="sm"
            fill
            onPress={events.onResetClick}
            testID="event-search-clear"
          >
            {t('event.actions.clearAll')}
          </Button>
          <Button buttonRounded="sm" fill onPress={events.onSearchClick} testID="event-search-button">
            {t('event.actions.search')}
          </Button>
        </View>
      </View>
    </AccordianBox>
  );
}

const styles = StyleSheet.create({
  fields: { gap: space.md, paddingVertical: space.md },
  buttons: { flexDirection: 'row', gap: space.md },
});
