import { type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { groupByKey } from '@/core/values/sections';
import { BottomSheet, type BottomSheetHandle } from '@/widgets/modals/BottomSheet';
import { Text } from '@/widgets/theme/Text';
import { space } from '@/widgets/theme/tokens';
import { type OptionDialogItem } from './optionDialogItem';
import { OptionLabel } from './OptionLabel';
import { PressableOpacity } from './PressableOpacity';

type OptionSheetProps<Module extends string> = {
  optionDialogData: OptionDialogItem<Module>[];
  /** Closes the sheet, too. */
  onOptionDialogMenuClick: (module: Module) => void;
  bottomSheetModalRef: Ref<BottomSheetHandle>;
  /** It rests at the highest only. */
  snapPoints: string[];
};

/** A record's menu as a sheet, under the headings of its groups. The first group stands out beside others. */
export function OptionDialogCTABottomSheet<Module extends string>({
  optionDialogData,
  onOptionDialogMenuClick,
  bottomSheetModalRef,
  snapPoints,
}: OptionSheetProps<Module>) {
  const sections = groupByKey(optionDialogData, 'group');
  return (
    <BottomSheet bottomSheetModalRef={bottomSheetModalRef} closesWhenLowered snapPoints={snapPoints}>
      <View style={styles.content} testID="option-sheet">
        {sections.map(({ title, data }, at) => (
          <View key={title || 'ungrouped'}>
            {title !== '' && (
              <Text accessibilityRole="header" style={styles.heading} weight="bold">
                {title}
              </Text>
            )}
            {data.map(item => (
              <PressableOpacity
                accessibilityRole="button"
                key={item.testID}
                onPress={() => onOptionDialogMenuClick(item.module)}
                testID={item.testID}
              >
                <OptionLabel isEmphasised={at === 0 && sections.length > 1} item={item} />
              </PressableOpacity>
            ))}
          </View>
        ))}
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { gap: space.sm, paddingBottom: 34 },
  heading: { paddingVertical: space.md },
});
