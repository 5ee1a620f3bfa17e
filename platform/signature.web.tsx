import { useEffect, useImperativeHandle, useRef, type Ref } from 'react';
import Pad from 'signature_pad';

export type SignaturePadHandle = {
  clear(): void;
  read(): void;
};

type Props = {
  ref: Ref<SignaturePadHandle>;
  backgroundColor: string;
  onRead: (dataUrl: string) => void;
};

export function SignaturePad({ ref, backgroundColor, onRead }: Props) {
  const canvas = useRef<HTMLCanvasElement>(null);
  const pad = useRef<Pad>(null);

  useEffect(() => {
    const surface = canvas.current;
    if (!surface) return;
    const density = window.devicePixelRatio;
    surface.width = surface.offsetWidth * density;
    surface.height = surface.offsetHeight * density;
    surface.getContext('2d')?.scale(density, density);
    const drawing = new Pad(surface, { backgroundColor });
    pad.current = drawing;
    return () => drawing.off();
  }, [backgroundColor]);

  useImperativeHandle(ref, () => ({
    clear: () => pad.current?.clear(),
    read: () => {
      if (pad.current && !pad.current.isEmpty()) onRead(pad.current.toDataURL('image/jpeg'));
    },
  }));

  return (
    <canvas
      ref={canvas}
      data-testid="signature-pad"
      style={{ width: '100%', height: '100%', touchAction: 'none', display: 'block' }}
    />
  );
}
