import { usePart } from '@/core/screen/screenStore';
import { BasePrice } from '@/features/prebookings/sections/pricing/BasePrice';
import { VehicleChoiceFields } from '@/features/prebookings/VehicleChoiceFields';
import { useCreatePrebooking } from '@/features/prebookings/wizard/CreatePrebookingContext';
import { Step } from '@/features/prebookings/wizard/steps';
import { t } from '@/i18n/i18n';
import { ChoiceField } from '@/widgets/form/ChoiceField';
import { FormPage } from '@/widgets/form/FormPage';
import { ListsNotice } from '@/widgets/form/ListsNotice';
import { SwitchField } from '@/widgets/form/SwitchField';
import { TextField } from '@/widgets/form/TextField';
import { AdaptiveGrid, GridFrame } from '@/widgets/layout/AdaptiveGrid';
import { ExchangeVehicle } from './ExchangeVehicle';
import { StockFields } from './stock/StockFields';

/** The wizard step for the vehicle that is bought. */
export function VehicleDetails() {
  const { entry, forms, price, vehicleDetails, onVehicleDetailsChange } = useCreatePrebooking();
  const { isShown, isRequired } = entry.fields;
  const vehicle = { section: vehicleDetails, onChange: onVehicleDetailsChange };
  const isExchanged = usePart(vehicleDetails, state => state.wantToExchange);
  const isReserved = usePart(vehicleDetails, state => state.withCarReservation);
  return (
    <FormPage lists={forms[Step.VEHICLE].lists} testID="prebooking-vehicle-details-container">
      <ListsNotice of={price} />
      <GridFrame>
        <VehicleChoiceFields
          {...vehicle}
          isShown={isShown}
          testID={level => `prebooking-vehicle-details-${level}-dropdown`}
        />
      </GridFrame>
      {isShown('STOCK_DETAILS') && <StockFields />}
      <AdaptiveGrid>
        {isShown('SALES_TYPE') && (
          <ChoiceField
            {...vehicle}
            name="salesTypeValue"
            options="salesTypeList"
            label={t('preBooking.vehicleDetails.placeholders.salesType')}
            mandatory={isRequired('SALES_TYPE')}
            testID="prebooking-vehicle-details-sales-type-dropdown"
          />
        )}
        {isShown('BASE_PRICE') && !entry.steps.includes(Step.PRICING) && (
          <BasePrice testID="prebooking-vehicle-details-base-price-input" />
        )}
      </AdaptiveGrid>
      {isShown('WANT_TO_EXCHANGE_TOGGLE') && (
        <SwitchField
          {...vehicle}
          name="wantToExchange"
          label={t('preBooking.vehicleDetails.headings.wantToExchange')}
          testID="prebooking-vehicle-details-want-to-exchange-toggle-button"
        />
      )}
      {isExchanged && <ExchangeVehicle />}
      {isShown('WITH_CAR_RESERVATION_TOGGLE') && (
        <SwitchField
          {...vehicle}
          name="withCarReservation"
          label={t('preBooking.vehicleDetails.headings.withCarReservation')}
          testID="prebooking-vehicle-details-with-car-reservation-toggle-button"
        />
      )}
      {isReserved && isShown('SNP_ORDER_NUMBER') && (
        <AdaptiveGrid>
          <TextField
            {...vehicle}
            name="snpNumber"
            label={t('preBooking.vehicleDetails.placeholders.SnpOrderNumber')}
            mandatory={isRequired('SNP_ORDER_NUMBER')}
            testID="prebooking-vehicle-details-snp-order-number-input"
          />
        </AdaptiveGrid>
      )}
      {isShown('SCRAPPING_PROGRAM_TOGGLE') && (
        <SwitchField
          {...vehicle}
          name="scrapingProgram"
          label={t('preBooking.vehicleDetails.placeholders.scrappingProgram')}
          testID="prebooking-vehicle-details-scrapping-program-toggle-button"
        />
      )}
      {isShown('SCRAP_OWN_CAR_TOGGLE') && (
        <SwitchField
          {...vehicle}
          name="scrapYourOwnCar"
          label={t('preBooking.vehicleDetails.placeholders.scrapOwnCar')}
          testID="prebooking-vehicle-details-scrap-own-car-toggle-button"
        />
      )}
    </FormPage>
  );
}
