import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { type ReactNode, type RefObject, useMemo } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { BottomSheet, type BottomSheetHandle } from '@/widgets/modals/BottomSheet';
import { Text } from '@/widgets/theme/Text';
import { FilterFooter } from './FilterFooter';

export type ListSheetProps = {
  bottomSheetModalRef: RefObject<BottomSheetHandle | null>;
  /** From the lowest to the highest; the sheet opens at the highest. */
  snapPoints: string[];
};

type ListSheetContent = ListSheetProps & {
  title: string;
  /** How many of the lowest stops close the sheet when it is dragged there. */
  closingStops: number;
  onClear?: () => void;
  onApply: () => void;
  children: ReactNode;
  testID: string;
};

/** The sheets that narrow and sort a list: what there is to choose scrolls, the two buttons stay. */
export function ListSheet({
  bottomSheetModalRef,
  snapPoints,
  title,
  closingStops,
  onClear,
  onApply,
  children,
  testID,
}: ListSheetContent) {
  const highest = snapPoints.length - 1;
  // On a phone that lies on its side, half of the window has room for a single choice.
  const isLow = useWindowDimensions().height < 500;
  const stops = useMemo(
    () => (isLow ? [...snapPoints.slice(0, -1), '95%'] : snapPoints),
    [isLow, snapPoints],
  );
  return (
    <BottomSheet
      bottomSheetModalRef={bottomSheetModalRef}
      enableContentPanningGesture
      index={highest}
      onBottomSheetChange={stop => {
        if (stop >= 0 && stop < Math.min(closingStops, highest)) bottomSheetModalRef.current?.forceClose();
      }}
      scrollableContent={false}
      snapPoints={stops}
    >
      <Text accessibilityRole="header" style={styles.title} weight="bold">
        {title}
      </Text>
      <BottomSheetScrollView bounces={false} style={styles.choices} testID={testID}>
        {children}
      </BottomSheetScrollView>
      <FilterFooter onApply={onApply} onClear={onClear} />
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  title: { paddingBottom: 12 },
  choices: { flex: 1 },
});
