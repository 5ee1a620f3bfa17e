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
 * Creates the component that wraps each row of a list. When a list has become shorter, a removed row may still report
 * its size, which would make the list fail. This component drops such reports.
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
