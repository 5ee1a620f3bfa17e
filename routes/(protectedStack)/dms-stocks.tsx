import { StockScreen } from '@/features/stock/StockScreen';
import { stackRoute } from '@/shell/navigation/featureRoutes';

const DmsStocksStack = stackRoute('dms-stocks', StockScreen);
export default DmsStocksStack;
