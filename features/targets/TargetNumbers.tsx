import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { numberRegex } from '@/core/values/numbers';
import { TextField } from '@/widgets/form/TextField';
import { Input } from '@/widgets/inputs/Input';
import { lightColors } from '@/widgets/theme/theme';
import { space } from '@/widgets/theme/tokens';
import { enabledMeasures, type Measure, measureLabel, type TargetData } from './measures';
import { type createTargetData } from './targetData';

type TargetNumbersProps = {
  section: ReturnType<typeof createTargetData>;
  useBottomSheetInput?: boolean;
};

/** The fields for entering a target, one for each measure, such as enquiries or bookings. */
export const TargetNumbers = ({ section, useBottomSheetInput }: TargetNumbersProps) => (
  <Measures>
    {(measure, isLast) => (
      <TextField
        keyboardType="numeric"
        label={measureLabel(measure)}
        name={measure.dataKey}
        onChange={(type, typed) => section.change({ type, value: numberRegex(typed) })}
        returnKeyType={isLast ? 'done' : undefined}
        section={section}
        selectTextOnFocus
        testID={`target-${measure.key}`}
        useBottomSheetInput={useBottomSheetInput}
      />
    )}
  </Measures>
);

/** Shows a saved target in fields that can't be edited. */
export const SavedTargetNumbers = ({ targetData }: { targetData: TargetData }) => (
  <Measures>
    {measure => (
      <Input
        editable={false}
        label={measureLabel(measure)}
        style={styles.saved}
        testID={`saved-${measure.key}`}
        value={targetData[measure.dataKey]}
      />
    )}
  </Measures>
);

/** Arranges the measures in use, two to a row. */
const Measures = ({ children }: { children: (measure: Measure, isLast: boolean) => ReactNode }) => (
  <View style={styles.measures}>
    {enabledMeasures().map((measure, place, all) => (
      <View key={measure.key} style={styles.measure}>
        {children(measure, place === all.length - 1)}
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  measures: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -space.md / 2 },
  saved: { backgroundColor: lightColors.background7 },
  measure: { width: '50%', paddingHorizontal: space.md / 2 },
});
