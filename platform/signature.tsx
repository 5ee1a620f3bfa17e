import { useImperativeHandle, useRef, type Ref } from 'react';
import SignatureView, { type SignatureViewRef } from 'react-native-signature-canvas';

export type SignaturePadHandle = {
  clear(): void;
  /** Asks for the drawing; `onRead` gets it. */
  read(): void;
};

type Props = {
  ref: Ref<SignaturePadHandle>;
  backgroundColor: string;
  /** Receives a JPEG data address; isn't called for an empty pad. */
  onRead: (dataAddress: string) => void;
};

// The pad's page brings its own frame, buttons and footer.
const drawingSurfaceOnly = `
  .m-signature-pad { position: absolute; inset: 0; margin: 0; border: none; box-shadow: none; }
  .m-signature-pad--body { inset: 0; border: none; }
  .m-signature-pad--footer { display: none; }
  body, html { width: 100%; height: 100%; }
`;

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
      imageType="image/jpeg"
      backgroundColor={backgroundColor}
      webStyle={drawingSurfaceOnly}
      nestedScrollEnabled
      onOK={onRead}
    />
  );
}
