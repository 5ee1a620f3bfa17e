import { type ComponentType, useRef, useState } from 'react';
import { type FlatList, type FlatListProps, StyleSheet, View } from 'react-native';
import { usePart, type ReadonlyStore } from '@/core/screen/screenStore';
import { type FilterGroup } from '@/features/leads/query/filterSelection';
import { FlatListWrapper } from '@/widgets/list/FlatListWrapper';
import { lightColors } from '@/widgets/theme/theme';
import { FilterChoice, WholeGroupChoice } from './FilterChoice';
import { type ChangeFilter } from './filterChoices';

export type FilterHeaderProps = { group: FilterGroup; expanded: boolean; onPress: () => void };

type FilterListProps = Pick<FlatListProps<FilterRow>, 'renderScrollComponent' | 'testID'> & {
  groups: ReadonlyStore<FilterGroup[]>;
  Header: ComponentType<FilterHeaderProps>;
  /** Whether groups that allow several choices begin with "select all" */
  offersAll?: boolean;
  handleFilterChange: ChangeFilter;
};

/** A row of the list: the header of a group of choices, its "select all", or the choice with this index. */
type FilterRow = { group: FilterGroup; groupIndex: number; part: 'header' | 'all' | number };

/**
 * Returns a text that changes when groups or choices are added or removed, but not when choices are ticked. The list of
 * rows is only updated when this text changes.
 */
const layoutOf = (groups: FilterGroup[]) =>
  groups.map(({ key, filterElements }) => `${key} ${filterElements.length}`).join();

/**
 * Shows a filter's choices in groups that can be opened, such as the lead sources. A group may have hundreds of
 * choices. Therefore only the visible choices are rendered, and a tap re-renders only those that it changes.
 */
export function FilterList({
  groups,
  Header,
  offersAll = false,
  handleFilterChange,
  ...list
}: FilterListProps) {
  const [open, setOpen] = useState<readonly string[]>([]);
  const listRef = useRef<FlatList<FilterRow>>(null);
  const openedRow = useRef<number>(undefined);

  usePart(groups, layoutOf);
  const rows = groups.getState().flatMap((group, groupIndex): FilterRow[] => {
    const parts: FilterRow['part'][] = ['header'];
    if (open.includes(group.key)) {
      if (offersAll && !group.isRadio) parts.push('all');
      parts.push(...group.filterElements.keys());
    }
    return parts.map(part => ({ group, groupIndex, part }));
  });

  function toggle(key: string, row: number) {
    const isOpen = open.includes(key);
    setOpen(isOpen ? open.filter(other => other !== key) : [...open, key]);
    openedRow.current = isOpen ? undefined : row;
  }

  /**
   * Scrolls to the group that was just opened. Otherwise the choices of the last groups would open below the visible
   * area.
   */
  function showOpened() {
    if (openedRow.current !== undefined) listRef.current?.scrollToIndex({ index: openedRow.current });
    openedRow.current = undefined;
  }

  function drawPart({ group, groupIndex, part }: FilterRow, row: number) {
    if (part === 'header') {
      const expanded = open.includes(group.key);
      return (
        <GroupHeader
          Header={Header}
          expanded={expanded}
          groupIndex={groupIndex}
          groups={groups}
          onPress={() => toggle(group.key, row)}
        />
      );
    }
    const choice = { groups, groupIndex, groupKey: group.key, handleFilterChange };
    if (part === 'all') return <WholeGroupChoice {...choice} />;
    return <FilterChoice {...choice} elementIndex={part} isRadio={group.isRadio} />;
  }

  return (
    <FlatListWrapper
      {...list}
      bounces={false}
      data={rows}
      initialNumToRender={20}
      keyExtractor={({ groupIndex, part }) => `${groupIndex} ${part}`}
      // In browsers, the list hasn't measured its rows yet at this moment, so wait before scrolling to one.
      onContentSizeChange={() => setTimeout(showOpened)}
      // Scrolling fails for a last group without choices. That doesn't matter, because its header is already in view.
      onScrollToIndexFailed={() => undefined}
      ref={listRef}
      renderItem={({ item, index }) => {
        const isFirst = item.part === 'header';
        const isLast = rows[index + 1]?.group !== item.group;
        return (
          <View style={[styles.row, isFirst ? styles.first : styles.choice, isLast && styles.last]}>
            {drawPart(item, index)}
          </View>
        );
      }}
      windowSize={5}
    />
  );
}

type GroupHeaderProps = Pick<FilterListProps, 'groups' | 'Header'> &
  Omit<FilterHeaderProps, 'group'> & { groupIndex: number };

/** A group's header. It re-renders with the group's choices, because it shows what is chosen. */
function GroupHeader({ groups, groupIndex, Header, ...header }: GroupHeaderProps) {
  const group = usePart(groups, state => state[groupIndex]);
  return group && <Header {...header} group={group} />;
}

// The borders make the rows of a group look like one box.
const styles = StyleSheet.create({
  row: { borderColor: lightColors.grey5, borderLeftWidth: 1, borderRightWidth: 1 },
  first: { borderTopWidth: 1, borderTopLeftRadius: 5, borderTopRightRadius: 5 },
  choice: { paddingHorizontal: 10 },
  last: {
    marginBottom: 12,
    borderBottomWidth: 1,
    borderBottomLeftRadius: 5,
    borderBottomRightRadius: 5,
  },
});
