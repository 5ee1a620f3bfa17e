import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { type ComponentProps, type ReactNode, type RefObject, useRef } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { LeadingScroll } from '@/widgets/form/FieldAnchor';
import { Divider } from '@/widgets/theme/Divider';
import { BottomSheet, type BottomSheetHandle } from './BottomSheet';
import { DialogButtons } from './DialogButtons';
import { SheetTitle } from './SheetTitle';

export type ButtonSheetProps = {
  bottomSheetModalRef: RefObject<BottomSheetHandle | null>;
  /**
   * The sheet's possible heights, from the lowest to the highest. The sheet opens at the highest one, and closes when
   * it is dragged to a lower one.
   */
  snapPoints: (string | number)[];
};

/**
 * A bottom sheet whose buttons always stay visible. Its children are mounted only while the sheet is open, so their
 * state, such as the user's input, is reset each time.
 */
export function ButtonSheet({
  bottomSheetModalRef,
  snapPoints,
  children,
}: ButtonSheetProps & { children: ReactNode }) {
  return (
    <BottomSheet
      bottomSheetModalRef={bottomSheetModalRef}
      closesWhenLowered
      enableContentPanningGesture
      scrollableContent={false}
      snapPoints={snapPoints}
    >
      {children}
    </BottomSheet>
  );
}

type ButtonSheetContentProps = ComponentProps<typeof DialogButtons> & {
  title: string;
  subTitle?: string;
  children: ReactNode;
  /**
   * Whether the content scrolls as a whole. Set to false for a long list, which scrolls by itself and renders only
   * visible rows.
   */
  scrollableContent?: boolean;
  /** Test id of the part that scrolls. */
  testID?: string;
};

/** The content of a `ButtonSheet`. Only the part between the title and the buttons scrolls. */
export function ButtonSheetContent({
  title,
  subTitle,
  children,
  scrollableContent = true,
  testID,
  ...buttons
}: ButtonSheetContentProps) {
  const scroll = useRef<ScrollView>(null);
  return (
    <>
      <SheetTitle subTitle={subTitle} title={title} />
      {scrollableContent ? (
        <BottomSheetScrollView
          bounces={false}
          keyboardShouldPersistTaps="handled"
          ref={scroll}
          style={styles.choices}
          testID={testID}
        >
          <LeadingScroll scroll={scroll}>{children}</LeadingScroll>
        </BottomSheetScrollView>
      ) : (
        <View style={styles.choices} testID={testID}>
          {children}
        </View>
      )}
      <Divider style={styles.line} />
      <DialogButtons {...buttons} />
    </>
  );
}

const styles = StyleSheet.create({
  choices: { flex: 1 },
  line: { marginVertical: 0 },
});
