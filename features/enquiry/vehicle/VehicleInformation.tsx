import { StyleSheet, View } from 'react-native';
import { usePart } from '@/core/screen/screenStore';
import { isFeatureEnabledGrowthBook } from '@/core/settings/remoteSettings';
import { CustomerVerification } from '@/features/enquiry/consent/CustomerVerification';
import { useCreateEnquiry } from '@/features/enquiry/wizard/CreateEnquiryContext';
import { t } from '@/i18n/i18n';
import { IconLink } from '@/widgets/buttons/IconLink';
import { FormPage } from '@/widgets/form/FormPage';
import { ToggleButton } from '@/widgets/inputs/ToggleButton';
import { Text } from '@/widgets/theme/Text';
import { OldVehicle } from './OldVehicle';
import { PreferredVehicle } from './PreferredVehicle';
import { hasOldVehicle } from './vehicleRules';

const MOST_PREFERENCES = 3;

/** What the customer wants to buy, and the vehicle that they give in exchange. */
export function VehicleInformation() {
  const { mode, vehicleInformation, vehicleLists, otpInformation, onVehicleInformationChange } =
    useCreateEnquiry();
  // Of a stored enquiry this is the last step. A changed customer has to confirm a contact again.
  const isConfirmed = usePart(otpInformation, state => state.isEmailVerified && state.isMobileVerified);
  const preferences = usePart(vehicleInformation, state => state.vehiclePreference.length);
  const isOldVehicleShown = usePart(vehicleInformation, hasOldVehicle);
  return (
    <FormPage lists={vehicleLists} testID="vehicle-information-form">
      {Array.from({ length: preferences }, (_, row) => (
        <PreferredVehicle key={row} row={row} />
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
      {isFeatureEnabledGrowthBook('SCRAPPING_PROGRAM') && <Scrapping />}
      {mode === 'EDIT' && !isConfirmed && <CustomerVerification />}
    </FormPage>
  );
}

function Scrapping() {
  const { vehicleInformation, onVehicleInformationChange } = useCreateEnquiry();
  const isInProgram = usePart(vehicleInformation, state => state.scrappingProgram);
  const isOwnCar = usePart(vehicleInformation, state => state.scrapOwnCar);
  const program = t('createEnquiry.vehicleInformation.placeholders.scrappingProgram');
  const ownCar = t('createEnquiry.vehicleInformation.placeholders.scrapOwnCar');
  return (
    <>
      <View style={styles.toggle}>
        <ToggleButton
          accessibilityLabel={program}
          onToggleClick={() => onVehicleInformationChange('SCRAPPING_PROGRAM', !isInProgram)}
          testID="vehicle-information-scrapping-program-toggle-button"
          value={isInProgram}
        />
        <Text variant="h5">{program}</Text>
      </View>
      <View style={styles.toggle}>
        <ToggleButton
          accessibilityLabel={ownCar}
          onToggleClick={() => onVehicleInformationChange('SCRAP_OWN_CAR', !isOwnCar)}
          testID="vehicle-information-scrap-own-car-toggle-button"
          value={isOwnCar}
        />
        <Text variant="h5">{ownCar}</Text>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  toggle: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
});
