import { usePart } from '@/core/screen/screenStore';
import { type StockUnit } from '@/core/store/app';
import { useCreatePrebooking } from '@/features/prebookings/wizard/CreatePrebookingContext';
import { SelectVinModel } from '@/widgets/stock/SelectVinModel';

/** Lets the user pick the customer's car from the stock. This sets the car's order number (SNP) and the first VIN. */
export function SNPModel({ units }: { units: StockUnit[] }) {
  const { vehicleDetails, onVehicleDetailsChange } = useCreatePrebooking();
  return (
    <SelectVinModel
      data={units}
      onClose={() => onVehicleDetailsChange('IS_SNP_MODEL_VISIBLE', false)}
      onSelect={unit => onVehicleDetailsChange('SNP_VALUE', unit)}
      visible={usePart(vehicleDetails, state => state.isSnpModelVisible)}
    />
  );
}
