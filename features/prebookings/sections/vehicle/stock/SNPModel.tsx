import { usePart } from '@/core/screen/screenStore';
import { useCreatePrebooking } from '@/features/prebookings/wizard/CreatePrebookingContext';
import { SelectVinModel } from '@/widgets/stock/SelectVinModel';
import { useUnitsOnOffer } from './useUnitsOnOffer';

/** Lets the user pick the customer's car from the stock. This sets the car's order number (SNP) and the first VIN. */
export function SNPModel() {
  const { vehicleDetails, onVehicleDetailsChange } = useCreatePrebooking();
  return (
    <SelectVinModel
      data={useUnitsOnOffer()}
      onClose={() => onVehicleDetailsChange('IS_SNP_MODEL_VISIBLE', false)}
      onSelect={unit => onVehicleDetailsChange('SNP_VALUE', unit)}
      visible={usePart(vehicleDetails, state => state.isSnpModelVisible)}
    />
  );
}
