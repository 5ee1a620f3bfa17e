import {
  BottomSheetBackdrop,
  type BottomSheetBackdropProps,
  BottomSheetFooter,
  type BottomSheetFooterProps,
  BottomSheetModal,
  type BottomSheetModalProps,
  BottomSheetScrollView,
  BottomSheetView,
  useBottomSheetModal,
  useBottomSheetTimingConfigs,
} from '@gorhom/bottom-sheet';
import { type ReactNode, type Ref, useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { onCloseKey } from '@/platform/backKey';
import { moveFocusTo } from '@/platform/sheetFocus';
import { useViewChange } from '@/widgets/buttons/DoubleTapGuard';
import { lightColors } from '@/widgets/theme/theme';
import { space } from '@/widgets/theme/tokens';
import { useIsLow } from '@/widgets/theme/useResponsiveLayout';
import { SheetTitle } from './SheetTitle';

export type BottomSheetHandle = BottomSheetModal;

type BottomSheetProps = Omit<BottomSheetModalProps, 'children' | 'ref' | 'snapPoints'> & {
  /** Opens and closes the sheet: `present`, `dismiss`, `forceClose`. */
  bottomSheetModalRef: Ref<BottomSheetHandle>;
  snapPoints?: (string | number)[];
  /** Gets the new snap point's place in the list, -1 once closed. */
  onBottomSheetChange?: (index: number) => void;
  /** A tap on the backdrop. Dragging the sheet away reports through `onDismiss`. */
  onClose?: () => void;
  title?: string;
  subTitle?: string;
  /** Stays in sight over the end of the content, wherever the sheet rests. */
  renderFooter?: ReactNode;
  scrollableContent?: boolean;
  /** Only the highest stop is a place to rest: the sheet opens there, and closes when it is dragged to a lower one. */
  closesWhenLowered?: boolean;
  children?: ReactNode;
};

/** On tablets the sheet stands in the middle: choices and their ticks stay together. */
const widest = 680;

const defaultSnapPoints = ['25%', '50%', '75%', '90%'];

/** In a low window, half of it has room for a single choice. */
const raised = (stops: (string | number)[]) =>
  typeof stops.at(-1) === 'string' ? [...stops.slice(0, -1), '95%'] : stops;

export function BottomSheet({
  bottomSheetModalRef,
  snapPoints: wantedSnapPoints = defaultSnapPoints,
  closesWhenLowered = false,
  index = closesWhenLowered ? wantedSnapPoints.length - 1 : 1,
  onBottomSheetChange,
  onClose,
  title,
  subTitle,
  renderFooter,
  scrollableContent = true,
  enableContentPanningGesture = scrollableContent,
  children,
  ...rest
}: BottomSheetProps) {
  const { width } = useWindowDimensions();
  const isLow = useIsLow();
  const isRaised = closesWhenLowered && isLow;
  const snapPoints = useMemo(
    () => (isRaised ? raised(wantedSnapPoints) : wantedSnapPoints),
    [isRaised, wantedSnapPoints],
  );
  const { dismiss } = useBottomSheetModal();
  // Android's own pace in browsers, too: until the sheet is gone, what lies beneath takes no tap.
  const pace = useBottomSheetTimingConfigs({});
  const [isOpen, setIsOpen] = useState(false);
  const start = useRef<View>(null);
  useEffect(() => (isOpen ? moveFocusTo(start.current) : undefined), [isOpen]);

  const backdrop = (props: BottomSheetBackdropProps) => (
    <BottomSheetBackdrop
      {...props}
      appearsOnIndex={0}
      disappearsOnIndex={-1}
      onPress={isOpen ? onClose : undefined}
      opacity={0.6}
      // It already lies there while the sheet comes: a second tap on what opens it would take the sheet away.
      pressBehavior={isOpen ? 'close' : 'none'}
    />
  );
  const footer = (props: BottomSheetFooterProps) => (
    <BottomSheetFooter {...props}>
      <View style={styles.footer}>{renderFooter}</View>
    </BottomSheetFooter>
  );
  // The library's own view is as high as its content: lists in it would never scroll.
  const PlainArea = rest.enableDynamicSizing ? BottomSheetView : View;
  return (
    <BottomSheetModal
      // Otherwise the sheet counts as one element, and a screen reader finds nothing inside it.
      accessible={false}
      animationConfigs={pace}
      backdropComponent={backdrop}
      enableContentPanningGesture={enableContentPanningGesture}
      enableDynamicSizing={false}
      footerComponent={renderFooter ? footer : undefined}
      index={Math.min(index, snapPoints.length - 1)}
      keyboardBehavior="fillParent"
      keyboardBlurBehavior="restore"
      onAnimate={(_from, stop) => {
        if (closesWhenLowered && stop >= 0 && stop < snapPoints.length - 1) dismiss();
      }}
      onChange={stop => {
        setIsOpen(stop >= 0);
        onBottomSheetChange?.(stop);
      }}
      ref={bottomSheetModalRef}
      snapPoints={snapPoints}
      style={{ marginHorizontal: Math.max(0, (width - widest) / 2) }}
      {...rest}
    >
      <PlainArea style={styles.content} testID="bottom-sheet-view">
        <Presence close={dismiss} />
        <View ref={start} style={styles.start} tabIndex={-1} />
        {title && <SheetTitle subTitle={subTitle} title={title} />}
        {scrollableContent ? (
          <BottomSheetScrollView
            bounces={false}
            enableFooterMarginAdjustment={!!renderFooter}
            keyboardShouldPersistTaps="handled"
            style={styles.scrolling}
            testID="bottom-sheet-scroll-view"
          >
            {children}
          </BottomSheetScrollView>
        ) : (
          children
        )}
      </PlainArea>
    </BottomSheetModal>
  );
}

/** There as long as the sheet, also while that is still coming, and where animations are switched off. */
function Presence({ close }: { close: () => boolean }) {
  useViewChange(true);
  // Otherwise the back key would leave the screen beneath, and the sheet would stay.
  useEffect(() => onCloseKey(close), [close]);
  return null;
}

const styles = StyleSheet.create({
  start: { outlineWidth: 0 },
  scrolling: { flex: 1 },
  footer: { padding: space.lg, paddingTop: space.md, backgroundColor: lightColors.background },
  content: {
    flex: 1,
    padding: space.lg,
    backgroundColor: lightColors.background,
    shadowColor: lightColors.background3,
    shadowOffset: { width: 1, height: -3 },
    shadowOpacity: 0.2,
    shadowRadius: 3,
    elevation: 5,
  },
});
