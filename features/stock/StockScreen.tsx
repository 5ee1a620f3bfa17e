import { isOn } from '@/core/settings/remoteSettings';
import { DmsStocks } from './DmsStocks';
import { VehicleStock } from './VehicleStock';

export const StockScreen = () =>
  isOn('VEHICLE_STOCK_LIST_BASED_ON_COMMON_MASTERS') ? <VehicleStock /> : <DmsStocks />;
