import { StyleSheet, View } from 'react-native';
import { isCorporate } from '@/core/people/customers';
import { usePart } from '@/core/screen/screenStore';
import { useNetworkReturn } from '@/core/screen/useNetworkReturn';
import { chosenVins } from '@/features/prebookings/sections/vehicle/vehicleRules';
import { useCreatePrebooking } from '@/features/prebookings/wizard/CreatePrebookingContext';
import { t } from '@/i18n/i18n';
import { Button } from '@/widgets/buttons/Button';
import { FieldAnchor } from '@/widgets/form/FieldAnchor';
import { PressableInput } from '@/widgets/inputs/PressableInput';
import { ReadOnlyField } from '@/widgets/inputs/ReadOnlyField';
import { AdaptiveGrid } from '@/widgets/layout/AdaptiveGrid';
import { ResourceView } from '@/widgets/resource/ResourceView';
import { StockDetails } from '@/widgets/stock/StockDetails';
import { Text } from '@/widgets/theme/Text';
import { FactoryOrder } from './FactoryOrder';
import { SelectVinModel } from './SelectVinModel';
import { SNPModel } from './SNPModel';
import { isChosenColor } from './stockUnits';

/** The fields for the cars that the customer gets: either from the stock, or still to be built. */
export function StockFields() {
  const { entry, vehicleDetails } = useCreatePrebooking();
  const color = usePart(vehicleDetails, state => state.stockColorValue);
  return (
    <View style={styles.block} testID="prebooking-vehicle-details-stock">
      <Text accessibilityRole="header" weight="bold">
        {t('dmsStocks.headings.stockDetails')}
      </Text>
      <FieldAnchor name="stockColorValue">
        <Availability />
      </FieldAnchor>
      {color && <ChosenUnits />}
      {entry.isBooking && entry.source === 'LEAD' && <FactoryOrder />}
      <SNPModel />
      <SelectVinModel />
    </View>
  );
}

function Availability() {
  const { vehicleDetails, stock, onVehicleDetailsChange } = useCreatePrebooking();
  const modelValue = usePart(vehicleDetails, state => state.modelValue);
  const stockColorValue = usePart(vehicleDetails, state => state.stockColorValue);
  useNetworkReturn(stock.requireData);
  return (
    <ResourceView of={stock}>
      {availabilityList => (
        <StockDetails
          isSelectMode
          onItemSelect={color => {
            // Choosing a colour clears the chosen cars. A tap on the colour that is already chosen only shows its cars.
            if (isChosenColor(stockColorValue, color)) onVehicleDetailsChange('IS_SNP_MODEL_VISIBLE', true);
            else onVehicleDetailsChange('STOCK_COLOR_VALUE', color);
            onVehicleDetailsChange('SNP_VIN_NUMBER_LIST', color.vehicleStock ?? []);
          }}
          stockDetailsInfo={{ availabilityList, modelValue, stockColorValue }}
        />
      )}
    </ResourceView>
  );
}

function ChosenUnits() {
  const { entry, vehicleDetails, customerInformation, onVehicleDetailsChange } = useCreatePrebooking();
  const snp = usePart(vehicleDetails, state => state.snpValue);
  const vinValue = usePart(vehicleDetails, state => state.vinValue);
  const storedVins = usePart(vehicleDetails, state => state.storedVins);
  const customerTypeValue = usePart(customerInformation, state => state.customerTypeValue);
  const storedTypeId = usePart(customerInformation, state => state.storedTypeId);
  const buysSeveral = usePart(customerInformation, isCorporate);
  return (
    <>
      <AdaptiveGrid>
        <FieldAnchor name="snpValue">
          <PressableInput
            isRightIcon
            label={t('postPrebooking.headings.snp')}
            mandatory={entry.fields.isRequired('CUSTOM_SNP')}
            onPress={() => onVehicleDetailsChange('IS_SNP_MODEL_VISIBLE', true)}
            placeholder={t('postPrebooking.headings.snp')}
            rightIcon="CaretDown"
            testID="prebooking-vehicle-details-snp"
            value={snp}
          />
        </FieldAnchor>
        {chosenVins({ vinValue, storedVins }, { customerTypeValue, storedTypeId }).map((vin, at) => (
          <ReadOnlyField
            key={vin}
            isDeleteAvailable={at > 0}
            label={`${t('postPrebooking.headings.vin')} ${at + 1}`}
            onDeletePress={() => onVehicleDetailsChange('REMOVE_VIN', vin)}
            testID={`prebooking-vehicle-details-vin-${at + 1}`}
            value={vin}
          />
        ))}
      </AdaptiveGrid>
      {buysSeveral && (
        <Button
          buttonColorVariant={snp ? 'primary' : 'primary-disabled'}
          buttonRounded="sm"
          disabled={!snp}
          fill
          onPress={() => onVehicleDetailsChange('IS_VIN_MODEL_VISIBLE', true)}
          testID="prebooking-vehicle-details-add-vin-button"
        >
          {t('preBooking.vehicleDetails.actions.addAnotherVIN')}
        </Button>
      )}
    </>
  );
}

const styles = StyleSheet.create({ block: { width: '100%', gap: 12 } });
