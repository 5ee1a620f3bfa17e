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
 * Creates the frame of a list's rows. A list that has become shorter can still receive the size of a row that no longer
 * exists, which would make it fail, so the frame doesn't report it.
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
