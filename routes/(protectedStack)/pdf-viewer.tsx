import { stackRoute } from '@/shell/navigation/featureRoutes';
import { PDFViewerComponent } from '@/widgets/media/PDFViewerComponent';

const PDFViewer = stackRoute('pdf-viewer', PDFViewerComponent);
export default PDFViewer;
