import { type Ref } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { groupByKey } from '@/core/values/sections';
import { BottomSheet, type BottomSheetHandle } from '@/widgets/modals/BottomSheet';
import { Text } from '@/widgets/theme/Text';
import { space } from '@/widgets/theme/tokens';
import { type OptionDialogItem } from './optionDialogItem';
import { ENTRY_HEIGHT, OptionLabel } from './OptionLabel';
import { PressableOpacity } from './PressableOpacity';

type OptionSheetProps<Module extends string> = {
  optionDialogData: OptionDialogItem<Module>[];
  /** Closes the sheet, too. */
  onOptionDialogMenuClick: (module: Module) => void;
  bottomSheetModalRef: Ref<BottomSheetHandle>;
};

const HEADING_HEIGHT = 39;
/** The sheet's handle and its margins. */
const FRAME_HEIGHT = 64;
const BELOW_ENTRIES = 34;

/**
 * As high as the entries with the headings of their groups. Where the window has no room for them all, the last one in
 * view is cut in half: that shows that there are more.
 */
function heightOf(groups: { title: string; data: unknown[] }[], room: number): number {
  let height = FRAME_HEIGHT;
  let cutHeight = height;
  for (const { title, data } of groups) {
    if (title !== '') height += HEADING_HEIGHT;
    data.forEach(() => {
      const middle = height + ENTRY_HEIGHT / 2;
      if (middle <= room) cutHeight = middle;
      height += ENTRY_HEIGHT;
    });
    height += space.sm;
  }
  return height <= room ? Math.min(height + BELOW_ENTRIES, room) : cutHeight;
}

/**
 * A record's menu as a sheet, as high as its entries where the window has room for them all. They stand under the headings
 * of their groups, of which the first stands out beside others.
 */
export function OptionDialogCTABottomSheet<Module extends string>({
  optionDialogData,
  onOptionDialogMenuClick,
  bottomSheetModalRef,
}: OptionSheetProps<Module>) {
  const sections = groupByKey(optionDialogData, 'group');
  const height = heightOf(sections, 0.9 * useWindowDimensions().height);
  return (
    <BottomSheet
      bottomSheetModalRef={bottomSheetModalRef}
      closesWhenLowered
      snapPoints={[0.6 * height, height]}
    >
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
  content: { gap: space.sm, paddingBottom: BELOW_ENTRIES },
  heading: { paddingVertical: space.md },
});
