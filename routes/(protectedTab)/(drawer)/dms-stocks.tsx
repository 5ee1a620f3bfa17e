import { StockScreen } from '@/features/stock/StockScreen';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

const DmsStocksDrawer = drawerRoute('dms-stocks', StockScreen);
export default DmsStocksDrawer;
