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
  /** Called with the chosen entry. The function must also close the sheet. */
  onOptionDialogMenuClick: (module: Module) => void;
  bottomSheetModalRef: Ref<BottomSheetHandle>;
};

const HEADING_HEIGHT = 39;
/** Height of the sheet's handle and margins. */
const FRAME_HEIGHT = 64;
const BELOW_ENTRIES = 34;

/**
 * Returns the height that the menu needs for all entries and headings. If the window is too low for that, the last
 * visible entry is cut in half to show that there are more.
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
 * A record's menu as a bottom sheet, as high as its entries if the window has room for them. The entries are grouped
 * under headings. If there are several groups of entries, the first one is emphasised.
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
