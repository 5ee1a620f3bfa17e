import { StockScreen } from '@/features/tools/stock/StockScreen';
import { stackRoute } from '@/shell/navigation/featureRoutes';

const DmsStocksStack = stackRoute('dms-stocks', StockScreen);
export default DmsStocksStack;
