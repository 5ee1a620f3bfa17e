import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { SignaturePad, type SignaturePadHandle } from '@/platform/signature';
import { DialogButtons } from '@/widgets/modals/DialogButtons';
import { DialogWindow } from '@/widgets/modals/DialogWindow';
import { ExpoIcons } from '@/widgets/theme/ExpoIcons';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { Pressable } from '@/widgets/theme/Pressable';
import { Text } from '@/widgets/theme/Text';
import { lightColors, screenWidth } from '@/widgets/theme/theme';

type Props = {
  isVisible: boolean;
  onClose: () => void;
  /** Called with the signature as a JPEG data URL. */
  onApply: (signature: string) => void;
};

/** A dialog with an empty pad for a signature. */
export function DigitalSignatureCanvas({ isVisible, onClose, onApply }: Props) {
  const pad = useRef<SignaturePadHandle>(null);
  if (!isVisible) return null;

  const deliver = (signature: string) => {
    onApply(signature);
    onClose();
  };

  return (
    <DialogWindow closeOnBackgroundClick onClose={onClose} testID="signature">
      <View style={globalStyles.flexRowAlignCenterJustifyBetween}>
        <Text weight="bold">{t('testDriveDetails.headings.digitalSignaturre')}</Text>
        <Pressable onPress={() => pad.current?.clear()} style={styles.clear} testID="signature-clear">
          <ExpoIcons iconType="Ionicons" iconName="refresh" iconSize={20} color={lightColors.primaryRed} />
          <Text>{t('common.actions.clear')}</Text>
        </Pressable>
      </View>
      <View style={styles.pad}>
        <SignaturePad ref={pad} backgroundColor={lightColors.lightBlue} onRead={deliver} />
      </View>
      <DialogButtons
        back={{ label: t('common.actions.cancel'), onPress: onClose, testID: 'signature-cancel' }}
        onward={{
          label: t('common.actions.apply'),
          onPress: () => pad.current?.read(),
          testID: 'signature-apply',
        }}
      />
    </DialogWindow>
  );
}

const styles = StyleSheet.create({
  clear: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 44 },
  pad: { width: 0.8 * screenWidth, maxWidth: '100%', height: 200 },
});
