import { Children, Fragment, isValidElement, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { type GridColumns, gridLayout } from './gridLayout';

type AdaptiveGridProps = {
  children?: ReactNode;
  gap?: number;
  style?: StyleProp<ViewStyle>;
  columns?: GridColumns;
};

const defaultColumns = { small: 1, medium: 2, large: 3 };

/**
 * Lays its children out in columns. They wrap instead of standing in rows of their own, so that a field that
 * appears moves the others without building them anew, which would close the keyboard under someone typing.
 */
export function AdaptiveGrid({ children, gap = 16, style, columns = defaultColumns }: AdaptiveGridProps) {
  const { width } = useWindowDimensions();
  const grid = gridLayout(columns, gap, width);
  const cellWidth = `${Math.floor(10000 / grid.count) / 100}%` as const;
  return (
    <View style={style}>
      <View style={[styles.cells, { rowGap: grid.gap, marginHorizontal: -grid.gap / 2 }]}>
        {membersOf(children).map(({ key, element, fillsRow }) => (
          <View
            key={key}
            style={{
              width: grid.count === 1 || fillsRow ? '100%' : cellWidth,
              paddingHorizontal: grid.gap / 2,
            }}
          >
            {element}
          </View>
        ))}
      </View>
    </View>
  );
}

type Member = { key: string; element: ReactNode; fillsRow: boolean };

/** The children with those of groups, without empty entries, each with a key of its own. */
function membersOf(children: ReactNode): Member[] {
  return Children.toArray(children).flatMap((element, index): Member[] => {
    if (!isValidElement<{ children?: ReactNode; style?: StyleProp<ViewStyle> }>(element)) {
      return [{ key: `text ${index}`, element, fillsRow: false }];
    }
    const { key, props, type } = element;
    if (type === Fragment) {
      return membersOf(props.children).map(member => ({ ...member, key: `${key}/${member.key}` }));
    }
    return [{ key: String(key), element, fillsRow: StyleSheet.flatten(props.style)?.width === '100%' }];
  });
}

const styles = StyleSheet.create({ cells: { flexDirection: 'row', flexWrap: 'wrap' } });
