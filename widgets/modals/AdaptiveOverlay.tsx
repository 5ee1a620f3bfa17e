import { type ReactNode, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { BottomSheet, type BottomSheetHandle } from './BottomSheet';
import { useSheetWhileOpen } from './useSheetWhileOpen';

type AdaptiveOverlayProps = {
  visible: boolean;
  /** Called when the sheet is closed. A tap on the backdrop calls it twice. Must set `visible` to false. */
  onClose: () => void;
  title?: string;
  subTitle?: string;
  snapPoints?: (string | number)[];
  snapIndex?: number;
  scrollableContent?: boolean;
  renderFooter?: ReactNode;
  testID?: string;
  children?: ReactNode;
};

/** A bottom sheet that opens and closes when `visible` changes. */
export function AdaptiveOverlay({
  visible,
  onClose,
  snapIndex,
  testID,
  children,
  ...sheet
}: AdaptiveOverlayProps) {
  const sheetRef = useRef<BottomSheetHandle>(null);
  const onClosed = useSheetWhileOpen(sheetRef, visible, onClose);

  return (
    <BottomSheet
      {...sheet}
      bottomSheetModalRef={sheetRef}
      index={snapIndex}
      onClose={onClosed}
      onDismiss={onClosed}
    >
      <View style={styles.content} testID={testID}>
        {children}
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ content: { paddingBottom: 50 } });
