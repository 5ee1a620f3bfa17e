import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type PickedFile } from '@/core/device/pickedFile';
import { isMobile } from '@/core/settings/build';
import { t } from '@/i18n/i18n';
import { DialogWindow } from '@/widgets/modals/DialogWindow';
import { ExpoIcons, type ExpoIconsProps } from '@/widgets/theme/ExpoIcons';
import { Pressable } from '@/widgets/theme/Pressable';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { useCustomInsets } from '@/widgets/theme/useCustomInsets';
import { CameraView } from './CameraView';

type Props = {
  isVisible: boolean;
  onClose: () => void;
  onCapture: (file: PickedFile) => void;
  /** Maximum size of a picture from the camera, in megabytes. */
  fileSizeLimit?: number;
  onGallery: () => void;
  testID?: string;
};

/** Asks whether to use the camera or the gallery. The camera is part of the dialog; the parent opens the gallery. */
export function ImageSourceDialog({
  isVisible,
  onClose,
  onCapture,
  fileSizeLimit,
  onGallery,
  testID = 'image-source',
}: Props) {
  const [isCameraShown, setCameraShown] = useState(false);
  return (
    <>
      {isVisible && (
        <Choice
          onClose={onClose}
          onCamera={() => setCameraShown(true)}
          onGallery={onGallery}
          testID={testID}
        />
      )}
      <CameraView
        isVisible={isCameraShown}
        onClose={() => setCameraShown(false)}
        onCapture={onCapture}
        fileSizeLimit={fileSizeLimit}
      />
    </>
  );
}

type ChoiceProps = { onClose: () => void; onCamera: () => void; onGallery: () => void; testID: string };

function Choice({ onClose, onCamera, onGallery, testID }: ChoiceProps) {
  const { bottom } = useCustomInsets();
  return (
    <DialogWindow
      closeOnBackgroundClick
      onClose={onClose}
      containerStyle={[styles.panel, { paddingBottom: bottom + 30 }]}
      transparentContainerStyle={styles.atBottom}
      testID={testID}
    >
      <View style={styles.close}>
        <ExpoIcons
          iconType="MaterialIcons"
          iconName="close"
          iconSize={24}
          onPress={onClose}
          accessibilityLabel={t('common.actions.smallClose')}
          testID="image-source-close"
        />
      </View>
      {isMobile && (
        <Source
          iconType="MaterialIcons"
          iconName="camera"
          label={t('common.actions.chooseFromCamera')}
          onPress={onCamera}
          testID="image-source-camera"
        />
      )}
      <Source
        iconType="FontAwesome"
        iconName="photo"
        label={t('common.actions.chooseFromGallery')}
        onPress={onGallery}
        testID="image-source-gallery"
      />
    </DialogWindow>
  );
}

type SourceProps = Pick<ExpoIconsProps, 'iconType' | 'iconName'> & {
  label: string;
  onPress: () => void;
  testID: string;
};

function Source({ iconType, iconName, label, onPress, testID }: SourceProps) {
  return (
    <Pressable onPress={onPress} style={styles.source} testID={testID}>
      <ExpoIcons iconType={iconType} iconName={iconName} iconSize={24} color={lightColors.primary} />
      <Text>{label}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  atBottom: { justifyContent: 'flex-end' },
  panel: {
    width: '100%',
    maxWidth: 700,
    borderBottomLeftRadius: 0,
    borderBottomRightRadius: 0,
    paddingHorizontal: 20,
  },
  close: { alignSelf: 'flex-end' },
  source: {
    flexDirection: 'row',
    alignSelf: 'center',
    alignItems: 'center',
    gap: 12,
    minHeight: 48,
    width: 220,
  },
});
