import { usePart } from '@/core/screen/screenStore';
import { useCreatePrebooking } from '@/features/prebookings/wizard/CreatePrebookingContext';
import { t } from '@/i18n/i18n';
import { ChoiceField } from '@/widgets/form/ChoiceField';
import { TextField } from '@/widgets/form/TextField';
import { AdaptiveGrid } from '@/widgets/layout/AdaptiveGrid';
import { isOtherMaker, isOtherModel } from '@/widgets/vehicles/exchangeVehicle';
import { isExchangeVariantRequired } from './vehicleRules';

/** The fields for the customer's current vehicle, which the dealership takes in exchange. */
export function ExchangeVehicle() {
  const { entry, vehicleDetails, onVehicleDetailsChange } = useCreatePrebooking();
  const { isShown, isRequired } = entry.fields;
  const vehicle = { section: vehicleDetails, onChange: onVehicleDetailsChange };
  const isMakerTyped = usePart(vehicleDetails, isOtherMaker);
  const isModelTyped = usePart(vehicleDetails, isOtherModel);
  return (
    <AdaptiveGrid>
      {isShown('EXCHANGE_MANUFACTURER') && (
        <ChoiceField
          {...vehicle}
          name="exchangeManufactureValue"
          options="exchangeManufactureList"
          label={t('preBooking.vehicleDetails.placeholders.manufacturer')}
          mandatory={isRequired('EXCHANGE_MANUFACTURER')}
          testID="prebooking-vehicle-details-exchange-manufacturer-dropdown"
        />
      )}
      {isMakerTyped && isShown('EXCHANGE_MANUFACTURER_OTHERS') && (
        <TextField
          {...vehicle}
          name="exchangeManufactureOthers"
          label={t('createEnquiry.vehicleInformation.placeholders.manufactureOthers')}
          mandatory={isRequired('EXCHANGE_MANUFACTURER_OTHERS')}
          testID="prebooking-vehicle-details-exchange-manufacturer-others-input"
        />
      )}
      {isShown('EXCHANGE_MODEL') && (
        <ChoiceField
          {...vehicle}
          name="exchangeModelValue"
          options="exchangeModelList"
          label={t('preBooking.vehicleDetails.placeholders.model')}
          mandatory={isRequired('EXCHANGE_MODEL')}
          testID="prebooking-vehicle-details-exchange-model-dropdown"
        />
      )}
      {isModelTyped && isShown('EXCHANGE_MODEL_OTHERS') && (
        <TextField
          {...vehicle}
          name="exchangeModelOthers"
          label={t('createEnquiry.vehicleInformation.placeholders.modelOthers')}
          mandatory={isRequired('EXCHANGE_MODEL_OTHERS')}
          testID="prebooking-vehicle-details-exchange-model-others-input"
        />
      )}
      {isShown('EXCHANGE_VARIANT') && (
        <ChoiceField
          {...vehicle}
          name="exchangeVariantValue"
          options="exchangeVariantList"
          label={t('preBooking.vehicleDetails.placeholders.varient')}
          mandatory={isExchangeVariantRequired(entry.fields)}
          testID="prebooking-vehicle-details-exchange-variant-dropdown"
        />
      )}
      {isShown('EXCHANGE_COLOR') && (
        <ChoiceField
          {...vehicle}
          name="exchangeColorValue"
          options="exchangeColorList"
          label={t('preBooking.vehicleDetails.placeholders.color')}
          mandatory={isRequired('EXCHANGE_COLOR')}
          testID="prebooking-vehicle-details-exchange-color-dropdown"
        />
      )}
      {isShown('EXCHANGE_MAKE_YEAR') && (
        <TextField
          {...vehicle}
          name="exchangeVehicleYear"
          keyboardType="numeric"
          label={t('preBooking.vehicleDetails.placeholders.makeYear')}
          mandatory={isRequired('EXCHANGE_MAKE_YEAR')}
          maxLength={4}
          testID="prebooking-vehicle-details-exchange-make-year-input"
        />
      )}
    </AdaptiveGrid>
  );
}
