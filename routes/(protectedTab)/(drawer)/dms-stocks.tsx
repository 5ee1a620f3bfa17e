import { StockScreen } from '@/features/stock/StockScreen';
import { drawerRoute } from '@/shell/navigation/featureRoutes';

export default drawerRoute('dms-stocks', StockScreen);
