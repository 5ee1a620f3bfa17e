import { stackRoute } from '@/shell/navigation/featureRoutes';
import { PDFViewerComponent } from '@/widgets/media/PDFViewerComponent';

export default stackRoute('pdf-viewer', PDFViewerComponent);
