import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { getFormattedDateTimeWithoutConvertingTimeZone } from '@/core/dates/dates';
import { Pressable } from '@/widgets/theme/Pressable';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { type Appointment } from './appointments';

type AppointmentBlockProps = {
  appointment: Appointment;
  showsTime?: boolean;
  onOpen: (appointment: Appointment) => void;
  style: StyleProp<ViewStyle>;
};

/** An appointment in the calendar, with the name of the lead's owner. */
export function AppointmentBlock({ appointment, showsTime = false, onOpen, style }: AppointmentBlockProps) {
  const time = getFormattedDateTimeWithoutConvertingTimeZone(appointment.reminder, 'TIME');
  return (
    <Pressable
      accessibilityLabel={`${time}, ${appointment.owner_name}`}
      accessibilityRole="button"
      onPress={() => onOpen(appointment)}
      style={[styles.block, style]}
      testID="calendar-appointment"
    >
      {showsTime && (
        <Text numberOfLines={1} variant="h7" weight="bold">
          {time}
        </Text>
      )}
      <Text numberOfLines={1} variant="h7">
        {appointment.owner_name}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  block: {
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderRadius: 6,
    backgroundColor: lightColors.success,
    overflow: 'hidden',
  },
});
