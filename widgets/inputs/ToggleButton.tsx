import { StyleSheet, Switch } from 'react-native';
import { lightColors } from '@/widgets/theme/theme';

type ToggleButtonProps = {
  value: boolean;
  onToggleClick?: (value: boolean) => void;
  accessibilityLabel?: string;
  testID?: string;
};

export function ToggleButton({
  value,
  onToggleClick,
  accessibilityLabel,
  testID = 'toggle-button',
}: ToggleButtonProps) {
  return (
    <Switch
      style={styles.switch}
      value={value}
      onValueChange={onToggleClick}
      trackColor={{ false: lightColors.grey5, true: lightColors.primary }}
      thumbColor={lightColors.white}
      {...browserThumb}
      accessibilityLabel={accessibilityLabel}
      testID={testID}
    />
  );
}

// Keeps the thumb white while the switch is on. By default, browsers change its colour.
const browserThumb = { activeThumbColor: lightColors.white };

const styles = StyleSheet.create({ switch: { marginRight: 10 } });
