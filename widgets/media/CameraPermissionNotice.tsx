import { StyleSheet } from 'react-native';
import { t } from '@/i18n/i18n';
import { Button } from '@/widgets/buttons/Button';
import { TransparentPressableWrapper } from '@/widgets/modals/TransparentPressableWrapper';
import { Text } from '@/widgets/theme/Text';

export function CameraPermissionNotice({ onClose }: { onClose: () => void }) {
  return (
    <TransparentPressableWrapper containerStyle={styles.card}>
      <Text weight="bold" style={styles.text}>
        {t('common.permissions.camera.title')}
      </Text>
      <Text style={styles.text}>{t('common.permissions.camera.message')}</Text>
      <Button buttonRounded="sm" onPress={onClose} testID="camera-permission-ok">
        {t('common.actions.ok')}
      </Button>
    </TransparentPressableWrapper>
  );
}

const styles = StyleSheet.create({
  card: { gap: 14, padding: 20 },
  text: { textAlign: 'center' },
});
