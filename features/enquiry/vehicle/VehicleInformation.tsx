import { usePart } from '@/core/screen/screenStore';
import { isOn } from '@/core/settings/remoteSettings';
import { CustomerVerification } from '@/features/enquiry/consent/CustomerVerification';
import { useCreateEnquiry } from '@/features/enquiry/wizard/CreateEnquiryContext';
import { EnquiryStep } from '@/features/enquiry/wizard/enquiryProgress';
import { t } from '@/i18n/i18n';
import { IconLink } from '@/widgets/buttons/IconLink';
import { FormPart } from '@/widgets/form/FieldAnchor';
import { FormPage } from '@/widgets/form/FormPage';
import { SwitchField } from '@/widgets/form/SwitchField';
import { OldVehicle } from './OldVehicle';
import { PreferredVehicle } from './PreferredVehicle';
import { hasOldVehicle } from './vehicleStepRules';

const MOST_PREFERENCES = 3;

/** The wizard step for the vehicles that the customer wants, and the vehicle that the customer gives in exchange. */
export function VehicleInformation() {
  const { mode, vehicleInformation, forms, otpInformation, onVehicleInformationChange } = useCreateEnquiry();
  // The vehicle step is the last one when a stored enquiry is edited. If customer data was changed, the customer must
  // therefore confirm an email address or phone number here.
  const isConfirmed = usePart(otpInformation, state => state.isEmailVerified && state.isMobileVerified);
  const preferences = usePart(vehicleInformation, state => state.vehiclePreference.length);
  const isOldVehicleShown = usePart(vehicleInformation, hasOldVehicle);
  return (
    <FormPage lists={forms[EnquiryStep.VEHICLE].lists} testID="vehicle-information-form">
      {Array.from({ length: preferences }, (_, row) => (
        <FormPart key={row} value={row}>
          <PreferredVehicle row={row} />
        </FormPart>
      ))}
      {preferences < MOST_PREFERENCES && (
        <IconLink
          icon="plus"
          label={t('createEnquiry.vehicleInformation.placeholders.addMorePreference')}
          onPress={() => onVehicleInformationChange('ADD_VEHICLE_PREFERENCE')}
          testID="vehicle-information-add-more-preference-button"
        />
      )}
      {isOldVehicleShown && <OldVehicle />}
      {isOn('SCRAPPING_PROGRAM') && <Scrapping />}
      {mode === 'EDIT' && !isConfirmed && <CustomerVerification />}
    </FormPage>
  );
}

function Scrapping() {
  const { vehicleInformation: section, onVehicleInformationChange: onChange } = useCreateEnquiry();
  const vehicle = { section, onChange, labelProps: { variant: 'h5' } } as const;
  return (
    <>
      <SwitchField
        {...vehicle}
        name="scrappingProgram"
        label={t('createEnquiry.vehicleInformation.placeholders.scrappingProgram')}
        testID="vehicle-information-scrapping-program-toggle-button"
      />
      <SwitchField
        {...vehicle}
        name="scrapOwnCar"
        label={t('createEnquiry.vehicleInformation.placeholders.scrapOwnCar')}
        testID="vehicle-information-scrap-own-car-toggle-button"
      />
    </>
  );
}
