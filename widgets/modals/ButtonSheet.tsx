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
  /** From the lowest to the highest; the sheet opens at the highest, and closes when it is dragged to another. */
  snapPoints: (string | number)[];
};

/**
 * A sheet that keeps its buttons in sight. What is in it exists only while it is open: a component that holds what is
 * being entered and draws `ButtonSheetContent` starts afresh each time.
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
  /** Whether it scrolls as a whole. Long lists scroll by themselves, and draw only what is in view. */
  scrollableContent?: boolean;
  /** Of the part that scrolls. */
  testID?: string;
};

/** The inside of a `ButtonSheet`: only what stands between title and buttons scrolls. */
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
