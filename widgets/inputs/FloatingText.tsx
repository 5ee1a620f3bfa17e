import Ionicons from '@expo/vector-icons/Ionicons';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { floatingTextStyles } from './inputStyles';

type FloatingTextProps = {
  label?: string;
  value?: string;
  disabled?: boolean;
  numberOfLines?: number;
  testID?: string;
};

/**
 * A read-only box that looks like `FloatingInput`, with an arrow. Fields that open a list use it to show the chosen
 * value.
 */
export const FloatingText = memo(function FloatingText({
  label,
  value,
  disabled = false,
  numberOfLines,
  testID,
}: FloatingTextProps) {
  const color = value ? lightColors.typography : lightColors.grey2;
  return (
    <View style={floatingTextStyles.input(disabled)} testID={testID}>
      {!!value && (
        <Text style={floatingTextStyles.floatingText(disabled)} testID="floating-label">
          {label}
        </Text>
      )}
      <View style={styles.textArea}>
        <Text
          variant="h5"
          color={disabled ? lightColors.grey6 : color}
          numberOfLines={numberOfLines}
          testID={value ? 'floating-value' : 'floating-placeholder'}
        >
          {value || label}
        </Text>
      </View>
      <View style={styles.icon}>
        <Ionicons name="chevron-down" size={15} color={lightColors.grey5} testID="floating-icon" />
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  textArea: { width: '95%', paddingRight: 16 },
  icon: { position: 'absolute', right: 20 },
});
