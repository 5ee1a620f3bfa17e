import { StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { Loader } from '@/widgets/states/Loader';
import { ExpoIcons } from '@/widgets/theme/ExpoIcons';
import { Pressable } from '@/widgets/theme/Pressable';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';

type Props = {
  /** The camera's zoom, from 0 to 1. */
  zoom: number;
  onZoom: (zoom: number) => void;
  isCapturing: boolean;
  onCapture: () => void;
  onFlip: () => void;
};

export function CameraControls({ zoom, onZoom, isCapturing, onCapture, onFlip }: Props) {
  // Calculate in whole tenths, because adding 0.1 ten times doesn't give exactly 1.
  const zoomBy = (tenths: number) => onZoom(Math.min(Math.max(Math.round(zoom * 10) + tenths, 0), 10) / 10);
  return (
    <View style={styles.row}>
      <View style={styles.zoom}>
        <ZoomButton icon="zoom-out" isDisabled={zoom <= 0} onPress={() => zoomBy(-1)} />
        <Text variant="h5" color={lightColors.white} style={styles.percent} testID="camera-zoom">
          {Math.round(zoom * 100)}%
        </Text>
        <ZoomButton icon="zoom-in" isDisabled={zoom >= 1} onPress={() => zoomBy(1)} />
      </View>
      <Pressable
        onPress={onCapture}
        disabled={isCapturing}
        accessibilityLabel={t('common.actions.takePicture')}
        style={[styles.capture, isCapturing && styles.capturing]}
        testID="camera-capture"
      >
        {isCapturing ? <Loader /> : <View style={styles.disc} />}
      </Pressable>
      <View style={styles.flip}>
        <ExpoIcons
          iconType="MaterialIcons"
          iconName="flip-camera-ios"
          iconSize={30}
          color={lightColors.white}
          onPress={onFlip}
          accessibilityLabel={t('common.actions.switchCamera')}
          testID="camera-flip"
        />
      </View>
    </View>
  );
}

type ZoomButtonProps = { icon: 'zoom-in' | 'zoom-out'; isDisabled: boolean; onPress: () => void };

function ZoomButton({ icon, isDisabled, onPress }: ZoomButtonProps) {
  return (
    <ExpoIcons
      iconType="MaterialIcons"
      iconName={icon}
      iconSize={28}
      color={isDisabled ? lightColors.grey5 : lightColors.white}
      onPress={isDisabled ? undefined : onPress}
      accessibilityLabel={t(icon === 'zoom-in' ? 'common.actions.zoomIn' : 'common.actions.zoomOut')}
      testID={`camera-${icon}`}
    />
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-evenly', padding: 20 },
  zoom: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  percent: { minWidth: 44, textAlign: 'center' },
  capture: {
    width: 72,
    height: 72,
    borderRadius: 36,
    borderWidth: 4,
    borderColor: lightColors.white,
    alignItems: 'center',
    justifyContent: 'center',
  },
  capturing: { opacity: 0.5 },
  disc: { width: 56, height: 56, borderRadius: 28, backgroundColor: lightColors.white },
  /** As wide as the zoom buttons on the other side, so that the capture button stays in the middle. */
  flip: { width: 108, alignItems: 'center' },
});
