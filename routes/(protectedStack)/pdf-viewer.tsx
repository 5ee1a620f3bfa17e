import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const PDFViewer = stackRoute(
  'pdf-viewer',
  lazyScreen('PDFViewerComponent', () => import('@/widgets/media/PDFViewerComponent')),
);
export default PDFViewer;
