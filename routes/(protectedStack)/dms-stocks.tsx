import { StockScreen } from '@/features/stock/StockScreen';
import { stackRoute } from '@/shell/navigation/featureRoutes';

export default stackRoute('dms-stocks', StockScreen);
