import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const DmsStocksStack = stackRoute(
  'dms-stocks',
  lateScreen('StockScreen', () => import('@/features/stock/StockScreen')),
);
export default DmsStocksStack;
