import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lazyScreen } from '@/shell/navigation/lazyScreen';

const DmsStocksDrawer = drawerRoute(
  'dms-stocks',
  lazyScreen('StockScreen', () => import('@/features/stock/StockScreen')),
);
export default DmsStocksDrawer;
