import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { Pressable } from '@/widgets/theme/Pressable';
import { Text, type TextProps } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';

type TabStripProps<Type extends string> = {
  tabs: { type: Type; label: string; testID?: string }[];
  shown: Type;
  onChange: (type: Type) => void;
  /** Number of tabs for which the row has room. It determines the width of each tab. */
  places?: number;
  /** Font weight of the tabs that aren't selected. */
  otherWeight?: TextProps['weight'];
  /** Prefix for the test ids of tabs that have no test id of their own. */
  testID: string;
};

/** Equally wide tabs within a screen. A line slides to the selected one. */
export function TabStrip<Type extends string>({
  tabs,
  shown,
  onChange,
  places = tabs.length,
  otherWeight = 'bold',
  testID,
}: TabStripProps<Type>) {
  const width = 100 / places;
  const place = tabs.findIndex(({ type }) => type === shown);
  return (
    <View accessibilityRole="tablist" style={styles.bar} testID={`${testID}-container`}>
      {tabs.map(({ type, label, testID: id = `${testID}-${type}` }) => (
        <Pressable
          accessibilityRole="tab"
          aria-selected={type === shown}
          key={type}
          onPress={() => onChange(type)}
          style={[styles.tab, { width: `${width}%` }]}
          testID={id}
        >
          <Text
            color={type === shown ? lightColors.primary : lightColors.grey3}
            testID={`${id}-label`}
            weight={type === shown ? 'bold' : otherWeight}
          >
            {label}
          </Text>
        </Pressable>
      ))}
      <Animated.View
        style={[styles.underline, slide, { left: `${place * width}%`, width: `${width}%` }]}
        testID={`${testID}-indicator`}
      />
    </View>
  );
}

const slide = { transitionProperty: 'left', transitionDuration: 300 } as const;

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', borderBottomWidth: 1, borderColor: lightColors.background3 },
  tab: { alignItems: 'center', paddingVertical: 14 },
  underline: { position: 'absolute', bottom: -1, height: 2, backgroundColor: lightColors.primary },
});
