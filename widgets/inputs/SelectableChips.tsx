import { StyleSheet } from 'react-native';
import Animated, { ZoomIn } from 'react-native-reanimated';
import { LayoutAnimatedView } from '@/widgets/layout/LayoutAnimatedView';
import { ExpoIcons } from '@/widgets/theme/ExpoIcons';
import { Pressable } from '@/widgets/theme/Pressable';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';

type SelectableChipsProps = {
  label: string;
  isSelected: boolean;
  index: number;
  onSelect: (index: number) => void;
  testID?: string;
};

/** One of several chips in a row, from which the user chooses. */
export function SelectableChips({ label, isSelected, index, onSelect, testID }: SelectableChipsProps) {
  const color = isSelected ? lightColors.primary : lightColors.grey5;
  return (
    <LayoutAnimatedView>
      <Pressable
        style={[styles.chip, { borderWidth: isSelected ? 1.2 : 1, borderColor: color }]}
        hitSlop={{ top: 8, bottom: 8 }}
        onPress={() => onSelect(index)}
        accessibilityRole="radio"
        aria-checked={isSelected}
        testID={testID}
      >
        <Text variant="h5" color={color}>
          {label}
        </Text>
        {isSelected && (
          <Animated.View entering={ZoomIn}>
            <ExpoIcons
              iconType="Ionicons"
              iconName="close-outline"
              iconSize={15}
              color={lightColors.primary}
            />
          </Animated.View>
        )}
      </Pressable>
    </LayoutAnimatedView>
  );
}

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingVertical: 5,
    paddingHorizontal: 15,
    borderRadius: 14,
  },
});
