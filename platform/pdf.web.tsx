import { type PDFPageProxy } from 'pdfjs-dist/legacy/build/pdf.mjs';
import { useEffect, useRef, useState } from 'react';
import { isLoadablePdfUrl } from './pdfUrl';

/** Opens a PDF. The renderer is loaded only now, because it is large and most visits show no PDF. */
async function openPdf(url: string) {
  const { getDocument, GlobalWorkerOptions } = await import('pdfjs-dist/legacy/build/pdf.mjs');
  GlobalWorkerOptions.workerSrc = '/pdf.worker.min.mjs';
  return getDocument({ url, isEvalSupported: false });
}

type Props = {
  uri: string;
  scale: number;
  onError: (error: unknown) => void;
};

export function PdfView({ uri, scale, onError }: Props) {
  const frame = useRef<HTMLDivElement>(null);
  const [pages, setPages] = useState<PDFPageProxy[]>([]);
  const [width, setWidth] = useState(0);

  useEffect(() => {
    if (!isLoadablePdfUrl(uri, window.location.href)) {
      onError(new Error('The document has no URL that a browser may load'));
      return;
    }
    let isCurrent = true;
    const opening = openPdf(uri);
    opening
      .then(loading => loading.promise)
      .then(document =>
        Promise.all(Array.from({ length: document.numPages }, (_, at) => document.getPage(at + 1))),
      )
      .then(loaded => isCurrent && setPages(loaded))
      .catch((error: unknown) => isCurrent && onError(error));
    return () => {
      isCurrent = false;
      setPages([]);
      opening.then(loading => loading.destroy()).catch(() => undefined); // the failure was already reported
    };
  }, [uri, onError]);

  useEffect(() => {
    if (!frame.current) return;
    const observer = new ResizeObserver(([entry]) => setWidth(entry?.contentRect.width ?? 0));
    observer.observe(frame.current);
    return () => observer.disconnect();
  }, []);

  return (
    <div ref={frame} data-testid="pdf-view" style={{ position: 'absolute', inset: 0, overflow: 'auto' }}>
      {width > 0 && pages.map(page => <Page key={page.pageNumber} page={page} width={width * scale} />)}
    </div>
  );
}

/** Renders a page only while it is near the visible area, because a long brochure would fill the memory. */
function Page({ page, width }: { page: PDFPageProxy; width: number }) {
  const box = useRef<HTMLDivElement>(null);
  const canvas = useRef<HTMLCanvasElement>(null);
  const [isNear, setNear] = useState(false);
  const natural = page.getViewport({ scale: 1 });

  useEffect(() => {
    if (!box.current) return;
    const observer = new IntersectionObserver(([entry]) => setNear(entry?.isIntersecting ?? false), {
      rootMargin: '100%',
    });
    observer.observe(box.current);
    return () => observer.disconnect();
  }, []);

  useEffect(() => {
    if (!isNear || !canvas.current) return;
    const viewport = page.getViewport({ scale: (width / natural.width) * window.devicePixelRatio });
    canvas.current.width = viewport.width;
    canvas.current.height = viewport.height;
    const drawing = page.render({ canvas: canvas.current, viewport });
    drawing.promise.catch(() => undefined); // cancelled when the scale changes or the page disappears
    return () => drawing.cancel();
  }, [isNear, page, width, natural.width]);

  return (
    <div ref={box} style={{ width, height: (width * natural.height) / natural.width, margin: '0 auto 8px' }}>
      {isNear && <canvas ref={canvas} style={{ width: '100%', height: '100%', background: 'white' }} />}
    </div>
  );
}
