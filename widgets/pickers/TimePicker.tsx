import { en, registerTranslation, TimePickerModal } from 'react-native-paper-dates';
import { getValueFromGrowthBook, isFeatureEnabledGrowthBook } from '@/core/settings/remoteSettings';
import { type TimePickerDetails } from '@/core/store/dateTimePicker';
import { useAppSelector } from '@/core/store/store';
import { t } from '@/i18n/i18n';
import { PickerTheme } from './PickerTheme';

/** The dialog for a time. Like the date dialog it serves the store's request, or one passed to it. */
export function TimePicker(props: TimePickerDetails | { visible?: undefined }) {
  const sharedRequest = useAppSelector(state => state.dateTimePicker.timePickerDetails);
  const request = props.visible === undefined ? sharedRequest : props;
  const isAllowed = isFeatureEnabledGrowthBook('CALENDAR_AND_TIME_PICKER_ENABLE');
  // Mounted anew for each request: the library would open on the time chosen last.
  return request.visible && isAllowed ? <TimeDialog {...request} /> : null;
}

function TimeDialog({ date, hours, minutes, use24HourClock, onConfirm, onDismiss }: TimePickerDetails) {
  registerTranslation('custom', {
    ...en,
    hour: t('common.timepicker.hour'),
    minute: t('common.timepicker.minute'),
  });
  return (
    <PickerTheme>
      <TimePickerModal
        visible
        locale="custom"
        label={t('common.timepicker.selectTime')}
        cancelLabel={t('common.timepicker.cancel')}
        confirmLabel={t('common.timepicker.ok')}
        defaultInputType={
          getValueFromGrowthBook('DEFAULT_TIME_PICKER_INPUT_TYPE') === 'keyboard' ? 'keyboard' : 'picker'
        }
        use24HourClock={use24HourClock || isFeatureEnabledGrowthBook('SHOW_24_HOURS_FORMAT')}
        hours={hours}
        minutes={minutes}
        onConfirm={time => onConfirm(time, date)}
        onDismiss={onDismiss}
      />
    </PickerTheme>
  );
}
