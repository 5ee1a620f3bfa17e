import { CameraView, useCameraPermissions } from 'expo-camera';
import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { type StyleProp, type ViewStyle } from 'react-native';

export type Lens = 'back' | 'front';
export type Flash = 'off' | 'on' | 'auto';

export type Picture = {
  uri: string;
  /** The picture as Base64 text without a "data:" prefix. Empty if the device returned none */
  base64: string;
};

export type CameraHandle = {
  /** Returns undefined if the camera isn't ready or took no picture. Quality ranges from 0 to 1. */
  takePicture(quality: number): Promise<Picture | undefined>;
};

/** `granted` is undefined until the device has responded. */
export function useCameraPermission(): { granted: boolean | undefined; request: () => Promise<unknown> } {
  const [permission, request] = useCameraPermissions();
  return { granted: permission?.granted, request };
}

type Props = {
  ref: Ref<CameraHandle>;
  lens: Lens;
  flash: Flash;
  /** From 0 (no zoom) to 1 */
  zoom: number;
  style: StyleProp<ViewStyle>;
};

/** Shows the live picture. `ref` gets a handle to take a picture. */
export function Camera({ ref, lens, flash, zoom, style }: Props) {
  const view = useRef<CameraView>(null);
  const [isReady, setReady] = useState(false);

  useImperativeHandle(
    ref,
    () => ({
      async takePicture(quality) {
        if (!isReady) return undefined;
        const picture = await view.current?.takePictureAsync({ quality, base64: true, imageType: 'jpg' });
        if (!picture?.uri) return undefined;
        // A browser returns the whole data URL instead of the Base64 text.
        return { uri: picture.uri, base64: picture.base64?.replace(/^data:[^,]*,/, '') ?? '' };
      },
    }),
    [isReady],
  );

  return (
    <CameraView
      ref={view}
      facing={lens}
      flash={flash}
      zoom={zoom}
      style={style}
      onCameraReady={() => setReady(true)}
    />
  );
}
