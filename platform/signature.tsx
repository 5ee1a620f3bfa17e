import { useImperativeHandle, useRef, type Ref } from 'react';
import SignatureView, { type SignatureViewRef } from 'react-native-signature-canvas';
import { signaturePage } from './signaturePage';

export type SignaturePadHandle = {
  clear(): void;
  /** Asks for the drawing; `onRead` gets it. */
  read(): void;
};

type Props = {
  ref: Ref<SignaturePadHandle>;
  backgroundColor: string;
  /** Receives a JPEG data URL; isn't called for an empty pad. */
  onRead: (dataUrl: string) => void;
};

/** Fills the area that holds it. */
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
