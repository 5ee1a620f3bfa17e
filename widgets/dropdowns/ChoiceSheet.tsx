import { StyleSheet, View } from 'react-native';
import { type OptionItem } from '@/core/values/selection';
import { Divider } from '@/widgets/theme/Divider';
import { Text } from '@/widgets/theme/Text';
import { ChoiceButtons } from './ChoiceButtons';
import { ChoiceFilters } from './ChoiceFilters';
import { ChoiceList } from './ChoiceList';
import { type ChoicePanelProps } from './useChoicePanel';
import { useChoices } from './useChoices';

type ChoiceSheetProps<Item extends OptionItem> = ChoicePanelProps<Item> & { sheetContentOnlyScroll: boolean };

/** The list of a drop-down as the content of a bottom sheet. */
export function ChoiceSheet<Item extends OptionItem>({
  title,
  data,
  isLoading,
  source,
  value,
  multiSelect,
  hideSelectAll,
  searchEnable,
  searchElsewhere,
  pages,
  onDone,
  onClose,
  sheetContentOnlyScroll,
}: ChoiceSheetProps<Item>) {
  const choices = useChoices({ data, value, searchElsewhere });
  return (
    <View style={styles.fill} onStartShouldSetResponderCapture={choices.onTouch}>
      <Text weight="bold">{title}</Text>
      {!sheetContentOnlyScroll && <Divider />}
      <ChoiceFilters
        choices={choices}
        searchEnable={searchEnable}
        multiSelect={multiSelect}
        hideSelectAll={hideSelectAll}
        useBottomSheetInput // the sheet makes room for the keyboard only with this kind of input
      />
      <ChoiceList
        choices={choices}
        isLoading={isLoading}
        source={source}
        multiSelect={multiSelect}
        isBottomLoading={pages.isBottomLoading}
        onEndReached={() => void pages.loadNextPage(choices.searchText)}
        nestedScrollEnabled
        style={sheetContentOnlyScroll ? styles.fill : styles.plainList}
        contentContainerStyle={sheetContentOnlyScroll && styles.listEnd}
      />
      <View style={styles.footer}>
        <Divider style={styles.footerLine} />
        <ChoiceButtons onCancel={onClose} onDone={() => onDone(choices.pending)} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  plainList: { minHeight: 200, flexGrow: 0 },
  listEnd: { paddingBottom: 8 },
  footer: { paddingBottom: 16 },
  footerLine: { marginVertical: 10 },
});
