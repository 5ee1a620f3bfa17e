import { Image, StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { ModalWindow } from '@/widgets/modals/ModalWindow';
import { ExpoIcons } from '@/widgets/theme/ExpoIcons';
import { lightColors } from '@/widgets/theme/theme';
import { space } from '@/widgets/theme/tokens';
import { useCustomInsets } from '@/widgets/theme/useCustomInsets';

type ImageViewerProps = { imageUri?: string; isOpen: boolean; onClose: () => void };

/** Shows one picture on the whole screen. */
export function ImageViewer({ imageUri, isOpen, onClose }: ImageViewerProps) {
  const { top } = useCustomInsets();
  return (
    <ModalWindow animationType="fade" onRequestClose={onClose} visible={isOpen}>
      <View style={[styles.ground, { paddingTop: top }]} testID="image-viewer">
        <Image resizeMode="contain" source={{ uri: imageUri }} style={styles.image} />
        <View style={[styles.close, { top }]}>
          <ExpoIcons
            color={lightColors.white}
            iconName="x"
            iconSize={30}
            iconType="FeatherIcons"
            onPress={onClose}
            accessibilityLabel={t('common.actions.smallClose')}
            testID="image-viewer-close"
          />
        </View>
      </View>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  ground: { flex: 1, justifyContent: 'center', backgroundColor: lightColors.black },
  image: { width: '100%', height: '95%' },
  close: { position: 'absolute', right: space.md },
});
