import { StyleSheet, View } from 'react-native';
import { actionNamedAfter } from '@/core/screen/fieldReducer';
import { usePart } from '@/core/screen/screenStore';
import { ToggleButton } from '@/widgets/inputs/ToggleButton';
import { Text } from '@/widgets/theme/Text';
import { type SectionField } from './sectionField';

type SwitchFieldProps<Name extends string> = SectionField<Name, boolean> & { label: string; testID: string };

/** A switch in a form's section, with its label beside it. */
export function SwitchField<Name extends string>({
  section,
  onChange,
  name,
  label,
  testID,
}: SwitchFieldProps<Name>) {
  const isOn = usePart(section, state => state[name]);
  return (
    <View style={styles.row}>
      <ToggleButton
        accessibilityLabel={label}
        onToggleClick={value => onChange(actionNamedAfter(name), value)}
        testID={testID}
        value={isOn}
      />
      <Text style={styles.label} weight="bold">
        {label}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  label: { flexShrink: 1 },
});
