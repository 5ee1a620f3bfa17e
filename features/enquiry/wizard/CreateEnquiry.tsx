import { StyleSheet, View } from 'react-native';
import { validateVehicleInformation } from '@/features/enquiry/vehicle/vehicleRules';
import { VehicleInformation } from '@/features/enquiry/vehicle/VehicleInformation';
import { t } from '@/i18n/i18n';
import { Button } from '@/widgets/buttons/Button';
import { useWayOut } from '@/widgets/form/useWayOut';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { CreateEnquiryProvider, useCreateEnquiry } from './CreateEnquiryContext';

export function CreateEnquiry() {
  useWayOut();
  return (
    <CreateEnquiryProvider>
      <View style={globalStyles.container}>
        <VehicleInformation />
        <Footer />
      </View>
    </CreateEnquiryProvider>
  );
}

function Footer() {
  const { vehicleInformation } = useCreateEnquiry();
  return (
    <View style={styles.footer}>
      <Button
        buttonColorVariant="primaryRed"
        fill
        onPress={() => validateVehicleInformation(vehicleInformation.read())}
        testID="next-button"
      >
        {t('common.actions.next')}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({ footer: { flexDirection: 'row', padding: 16 } });
