import { Children, Fragment, isValidElement, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { type GridColumns, gridLayout } from './gridLayout';

type GridOptions = { gap?: number; columns?: GridColumns };
type AdaptiveGridProps = GridOptions & { children?: ReactNode; style?: StyleProp<ViewStyle> };

const defaultColumns = { small: 1, medium: 2, large: 3 };

function useGrid({ gap = 16, columns = defaultColumns }: GridOptions) {
  const { width } = useWindowDimensions();
  return gridLayout(columns, gap, width);
}

/**
 * Lays out its children in columns. The cells wrap by themselves instead of being grouped into a view per row.
 * Otherwise a new field would push others into the next row's view, which would create them again and close the
 * keyboard while the user types.
 */
export const AdaptiveGrid = ({ children, style, ...options }: AdaptiveGridProps) => (
  <GridFrame style={style} {...options}>
    <GridCells {...options}>{children}</GridCells>
  </GridFrame>
);

/** A grid whose fields come from several components. Each component wraps its fields in `GridCells`. */
export function GridFrame({ children, style, ...options }: AdaptiveGridProps) {
  const { gap } = useGrid(options);
  return (
    <View style={style}>
      <View style={[styles.cells, { rowGap: gap, marginHorizontal: -gap / 2 }]}>{children}</View>
    </View>
  );
}

export function GridCells({ children, ...options }: GridOptions & { children?: ReactNode }) {
  const { gap, count } = useGrid(options);
  const cellWidth = `${Math.floor(10000 / count) / 100}%` as const;
  return membersOf(children).map(({ key, element, fillsRow }) => (
    <View
      key={key}
      style={{ width: count === 1 || fillsRow ? '100%' : cellWidth, paddingHorizontal: gap / 2 }}
    >
      {element}
    </View>
  ));
}

/** A group of cells that starts in a new row of the grid. The cells after the group also start in a new row. */
export function GridBlock({ children, ...options }: GridOptions & { children: ReactNode }) {
  const { gap } = useGrid(options);
  return <View style={[styles.cells, styles.block, { rowGap: gap }]}>{children}</View>;
}

type Member = { key: string; element: ReactNode; fillsRow: boolean };

/** Lists the children of a grid, including those inside fragments, each with a unique key and without empty entries. */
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

const styles = StyleSheet.create({
  cells: { flexDirection: 'row', flexWrap: 'wrap' },
  block: { width: '100%' },
});
