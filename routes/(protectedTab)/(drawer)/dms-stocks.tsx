import { drawerRoute } from '@/shell/navigation/featureRoutes';
import { lateScreen } from '@/shell/navigation/lateScreen';

const DmsStocksDrawer = drawerRoute(
  'dms-stocks',
  lateScreen('StockScreen', () => import('@/features/stock/StockScreen')),
);
export default DmsStocksDrawer;
