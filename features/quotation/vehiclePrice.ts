import { toast } from '@/core/screen/toast';
import { whileBusy } from '@/core/screen/whileBusy';
import { idOf } from '@/core/values/selection';
import { lookUpBasePrice, lookUpPredefinedRows, type PricedVehicle } from '@/features/pricing/priceLookups';
import { type ServiceResult } from '@/services/serviceResult';
import { type QuotationState } from './quotationState';

/** Price and rows of the chosen vehicle. An answer for another one than is chosen by then is dropped. */
export function createVehiclePrice(
  read: () => QuotationState,
  write: (fields: Partial<QuotationState>) => void,
) {
  function chosen(): PricedVehicle {
    const { salesTypeValue, modelValue, variantValue, colorValue } = read();
    return {
      salesType: idOf(salesTypeValue),
      model: idOf(modelValue),
      variant: idOf(variantValue),
      color: idOf(colorValue),
    };
  }

  async function lookUp<Data>(
    ask: (vehicle: PricedVehicle) => Promise<ServiceResult<Data>>,
    take: (data: Data) => void,
  ) {
    const vehicle = chosen();
    const result = await ask(vehicle);
    if (JSON.stringify(vehicle) !== JSON.stringify(chosen())) return;
    if (result.error) toast.error(result.message);
    else if (result.data !== undefined) take(result.data);
  }

  const getBasePrice = () => lookUp(lookUpBasePrice, basePrice => write({ basePrice }));

  const getPredefinedTaxDiscountChargesForVehicle = () =>
    whileBusy(() => lookUp(vehicle => lookUpPredefinedRows(vehicle, read()), write));

  /** They come by themselves. A quotation that was made before has its rows. */
  return function priceVehicle({ hasRows = false } = {}) {
    void getBasePrice();
    if (!hasRows) void getPredefinedTaxDiscountChargesForVehicle();
  };
}
