import { useImperativeHandle, useRef, type Ref } from 'react';
import SignatureView, { type SignatureViewRef } from 'react-native-signature-canvas';
import { signaturePage } from './signaturePage';

export type SignaturePadHandle = {
  clear(): void;
  /** Reads the drawing. The result is passed to `onRead`. */
  read(): void;
};

type Props = {
  ref: Ref<SignaturePadHandle>;
  backgroundColor: string;
  /** Called with the drawing as a JPEG data URL. Not called if the pad is empty. */
  onRead: (dataUrl: string) => void;
};

/** A pad for drawing a signature. Fills its parent. */
export function SignaturePad({ ref, backgroundColor, onRead }: Props) {
  const view = useRef<SignatureViewRef>(null);

  useImperativeHandle(ref, () => ({
    clear: () => view.current?.clearSignature(),
    read: () => view.current?.readSignature(),
  }));

  return (
    <SignatureView
      ref={view}
      {...signaturePage}
      backgroundColor={backgroundColor}
      nestedScrollEnabled
      onOK={onRead}
    />
  );
}
