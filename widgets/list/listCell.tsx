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
 * Creates the component that wraps each row of a list. A list that has become shorter can still receive the size of a
 * row that no longer exists. The list would fail then, so this component doesn't report such sizes.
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
