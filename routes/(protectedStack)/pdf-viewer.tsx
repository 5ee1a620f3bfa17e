import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const PDFViewer = stackRoute(
  'pdf-viewer',
  lateScreen('PDFViewerComponent', () => import('@/widgets/media/PDFViewerComponent')),
);
export default PDFViewer;
