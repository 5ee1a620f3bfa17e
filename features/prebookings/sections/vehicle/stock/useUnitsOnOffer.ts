import { usePart } from '@/core/screen/screenStore';
import { type StockUnit } from '@/core/store/app';
import { useCreatePrebooking } from '@/features/prebookings/wizard/CreatePrebookingContext';
import { unitsOnOffer } from './stockUnits';

/** Hook version of `unitsOnOffer`, for the sale in the wizard. */
export function useUnitsOnOffer(): StockUnit[] {
  const { entry, progress, vehicleDetails } = useCreatePrebooking();
  const color = usePart(vehicleDetails, state => state.stockColorValue);
  const inStock = usePart(vehicleDetails, state => state.snpVinNumberList);
  const sale = usePart(progress, ({ source }) => (entry.source === 'PREBOOKING' ? source?.record : null));
  return unitsOnOffer(color, inStock, sale);
}
