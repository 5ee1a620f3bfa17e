import { useRef } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { Input } from '@/widgets/inputs/Input';
import { Text } from '@/widgets/theme/Text';
import { space } from '@/widgets/theme/tokens';
import { ChoiceCell } from './ChoiceCell';
import { isInAfternoon, movedTo, type TypedTime } from './typedTime';

type TimeBoxesProps = {
  typed: TypedTime;
  is24HourClock: boolean;
  onChange: (typed: TypedTime) => void;
};

const HEIGHT = 40;

/**
 * The text boxes for typing a time. They keep unfinished text instead of correcting it, because "0" may become "09".
 */
export function TimeBoxes({ typed, is24HourClock, onChange }: TimeBoxesProps) {
  const minutes = useRef<TextInput>(null);

  /**
   * Stores the typed text. After two digits of the hour, moves on to the minutes, so that "0230" can be typed in one
   * go.
   */
  function type(part: 'hours' | 'minutes', text: string) {
    onChange({ ...typed, [part]: text });
    if (part === 'hours' && text.length === 2) minutes.current?.focus();
  }

  const box = (part: 'hours' | 'minutes', label: string, isFirst: boolean) => (
    <Input
      autoFocus={isFirst}
      containerStyle={styles.box}
      keyboardType="number-pad"
      label={label}
      maxLength={2}
      onChangeText={text => type(part, text)}
      ref={isFirst ? undefined : minutes}
      returnKeyType={isFirst ? undefined : 'done'}
      selectTextOnFocus
      style={styles.text}
      testID={`time-picker-${part}`}
      value={typed[part]}
    />
  );
  const half = (name: 'AM' | 'PM') => (
    <ChoiceCell
      height={HEIGHT}
      isChosen={isInAfternoon(typed) === (name === 'PM')}
      label={name}
      onChoose={() => onChange(movedTo(name === 'PM', typed))}
      testID={`time-picker-${name}`}
      value={name === 'PM' ? 1 : 0}
      width={64}
    />
  );
  return (
    <View style={styles.row}>
      {box('hours', t('common.timepicker.hour'), true)}
      <Text style={styles.colon} variant="h3" weight="bold">
        :
      </Text>
      {box('minutes', t('common.timepicker.minute'), false)}
      {!is24HourClock && (
        <View>
          {half('AM')}
          {half('PM')}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'center', gap: space.md },
  box: { width: 80 },
  text: { fontSize: 24, textAlign: 'center' },
  colon: { paddingBottom: 20 },
});
