/*
 * Draws a row of two tabs with an animated line under the selected one. The parent owns the
 * selection: a press only reports the tab, and the line moves once the parent passes it back as
 * selected.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { Pressable } from '@/widgets/theme/Pressable';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';

type HistoryTabsProps<Tab extends string> = {
  tabs: { tab: Tab; label: string }[];
  selected: Tab;
  onSelect: (tab: Tab) => void;
};

/** Two tabs have the row, one its first half. The line under the selected one follows a turned tablet, too. */
export function HistoryTabs<Tab extends string>({ tabs, selected, onSelect }: HistoryTabsProps<Tab>) {
  // Zero until the first layout, so the line starts at the left edge even if the second tab is
  // selected.
  const [width, setWidth] = useState(0);
  const place = tabs.findIndex(({ tab }) => tab === selected);
  // The line is half a row wide and moves by half a row per tab. In a row of 800, the second tab
  // gives 1 * 800 / 2 = 400. If the row grows to 1200, onLayout stores the new width and the line
  // slides to 600.
  const underline = useAnimatedStyle(() => ({
    transform: [{ translateX: withTiming((place * width) / 2, { duration: 300 }) }],
  }));
  return (
    <View
      accessibilityRole="tablist"
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={styles.row}
    >
      {tabs.map(({ tab, label }) => (
        <Pressable
          accessibilityRole="tab"
          accessibilityState={{ selected: tab === selected }}
          key={tab}
          onPress={() => onSelect(tab)}
          style={styles.tab}
          testID={`history-tab-${tab}`}
        >
          <Text variant="h5" weight={tab === selected ? 'bold' : 'regular'}>
            {label}
          </Text>
        </Pressable>
      ))}
      <Animated.View style={[styles.underline, underline]} />
    </View>
  );
}

/**
 * Both widths of 50% belong to the division by 2 in the animation, so change them together. The
 * offset of -1 lays the line over the row's bottom border.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', borderBottomWidth: 1, borderColor: lightColors.grey8 },
  tab: { width: '50%', minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  underline: {
    position: 'absolute',
    bottom: -1,
    left: 0,
    width: '50%',
    height: 2,
    backgroundColor: lightColors.primary,
  },
});
