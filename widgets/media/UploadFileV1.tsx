import { StyleSheet } from 'react-native';
import { type PickedFile } from '@/core/device/pickedFile';
import { t } from '@/i18n/i18n';
import { ExpoIcons } from '@/widgets/theme/ExpoIcons';
import { Pressable } from '@/widgets/theme/Pressable';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';

type Props = { onClick: () => void; uploadedFile?: PickedFile | null; disabled?: boolean };

/** A button for choosing a file. After that, it shows the file's name. */
export function UploadFileV1({ onClick, uploadedFile, disabled = false }: Props) {
  return (
    <Pressable
      onPress={onClick}
      disabled={disabled}
      style={[styles.button, disabled && styles.disabled]}
      testID="upload-file"
    >
      <Text variant="h3" numberOfLines={1} style={styles.name}>
        {uploadedFile?.shownName || uploadedFile?.name || t('preBooking.address.actions.upload')}
      </Text>
      <ExpoIcons iconType="FeatherIcons" iconName="upload" iconSize={20} color={lightColors.primary} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    flexGrow: 1,
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    padding: 12,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: lightColors.primary,
    borderRadius: 10,
  },
  disabled: { opacity: 0.5 },
  name: { flex: 1, textAlign: 'center' },
});
