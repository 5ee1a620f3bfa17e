import { usePart } from '@/core/screen/screenStore';
import { vinFieldCount } from '@/features/prebookings/sections/vehicle/vehicleRules';
import { useCreatePrebooking } from '@/features/prebookings/wizard/CreatePrebookingContext';
import { t } from '@/i18n/i18n';
import { FieldAnchor, FormPart } from '@/widgets/form/FieldAnchor';
import { TickField } from '@/widgets/form/TickField';
import { Input } from '@/widgets/inputs/Input';
import { AdaptiveGrid } from '@/widgets/layout/AdaptiveGrid';

/**
 * The fields for a vehicle that the factory still has to build. Its SNP and VIN are typed. A company that buys several
 * vehicles has a VIN field for each.
 */
export function FactoryOrder() {
  const { entry, vehicleDetails, customerInformation, onVehicleDetailsChange } = useCreatePrebooking();
  const { isShown, isRequired } = entry.fields;
  const isOrdered = usePart(vehicleDetails, state => state.factoryOrder);
  const vinFields = usePart(customerInformation, vinFieldCount);
  return (
    <>
      <TickField
        label={t('preBooking.vehicleDetails.headings.factoryOrder')}
        name="factoryOrder"
        onChange={onVehicleDetailsChange}
        section={vehicleDetails}
        testID="prebooking-vehicle-details-factory-order-checkbox"
      />
      {isOrdered && (
        <AdaptiveGrid>
          {isShown('CUSTOM_SNP') && <CustomSnp isRequired={isRequired('CUSTOM_SNP')} />}
          {isShown('CUSTOM_VIN') &&
            Array.from({ length: vinFields }, (_, index) => (
              <FormPart key={index} value={index}>
                <CustomVin index={index} isNumbered={vinFields > 1} isRequired={isRequired('CUSTOM_VIN')} />
              </FormPart>
            ))}
        </AdaptiveGrid>
      )}
    </>
  );
}

function CustomSnp({ isRequired }: { isRequired: boolean }) {
  const { vehicleDetails, onVehicleDetailsChange } = useCreatePrebooking();
  return (
    <FieldAnchor name="customSNP">
      <Input
        label={t('preBooking.vehicleDetails.headings.customSNP')}
        mandatory={isRequired}
        onChangeText={text => onVehicleDetailsChange('CUSTOM_SNP', text)}
        testID="prebooking-vehicle-details-custom-snp-input"
        value={usePart(vehicleDetails, state => state.customSNP)}
      />
    </FieldAnchor>
  );
}

type CustomVinProps = { index: number; isNumbered: boolean; isRequired: boolean };

function CustomVin({ index, isNumbered, isRequired }: CustomVinProps) {
  const { vehicleDetails, onVehicleDetailsChange } = useCreatePrebooking();
  const label = t('preBooking.vehicleDetails.headings.customVIN');
  return (
    <FieldAnchor name="customVINList">
      <Input
        autoCapitalize="characters"
        label={isNumbered ? `${label} ${index + 1}` : label}
        mandatory={isRequired}
        onChangeText={value => onVehicleDetailsChange('CUSTOM_VIN_LIST_UPDATE', { index, value })}
        testID={`prebooking-vehicle-details-custom-vin-${index + 1}-input`}
        value={usePart(vehicleDetails, state => state.customVINList[index] ?? '')}
      />
    </FieldAnchor>
  );
}
