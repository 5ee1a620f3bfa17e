import { stackRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const DmsStocksStack = stackRoute(
  'dms-stocks',
  lazyScreen('StockScreen', () => import('@/features/stock/StockScreen')),
);
export default DmsStocksStack;
