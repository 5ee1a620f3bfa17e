import { type ReactNode, type Ref } from 'react';
import { type LayoutChangeEvent, type StyleProp, View, type ViewStyle } from 'react-native';

type CellProps = {
  ref?: Ref<View>;
  index: number;
  onLayout: (event: LayoutChangeEvent) => void;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
};

/**
 * The frame of a row in the list. A list that has become shorter can still be told the size of a row that it has no more,
 * and would fail on that.
 */
export const cellOf = (countRows: () => number) =>
  function ListCell({ index, onLayout, ...cell }: CellProps) {
    return (
      <View
        {...cell}
        onLayout={event => {
          if (index < countRows()) onLayout(event);
        }}
      />
    );
  };
