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
  /** Whether groups of many choices begin with one that stands for all. */
  offersAll?: boolean;
  handleFilterChange: ChangeFilter;
};

/** A group's header, the choice for all below it, or the choice at that place. */
type FilterRow = { group: FilterGroup; groupIndex: number; part: 'header' | 'all' | number };

/** What the rows are made of. It stays the same while choices are ticked. */
const layoutOf = (groups: FilterGroup[]) =>
  groups.map(({ key, filterElements }) => `${key} ${filterElements.length}`).join();

/**
 * The groups of a filter, each of which opens. They may hold hundreds of choices: only those in view are drawn, and
 * each watches its own tick.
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

  /** Otherwise the last groups would open below the edge. */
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
      // In browsers the list takes the measure of its rows only after its own.
      onContentSizeChange={() => setTimeout(showOpened)}
      // A last group without choices: its header is in view as it is.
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

/** Headers tell what is chosen below them. */
function GroupHeader({ groups, groupIndex, Header, ...header }: GroupHeaderProps) {
  const group = usePart(groups, state => state[groupIndex]);
  return group && <Header {...header} group={group} />;
}

// Together the rows of a group look like one box.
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
