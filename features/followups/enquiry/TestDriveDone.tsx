import { View } from 'react-native';
import { usePart } from '@/core/screen/screenStore';
import { isOn } from '@/core/settings/remoteSettings';
import { DrivesDoneFields } from '@/features/followups/testDrive/DrivesDoneFields';
import { t } from '@/i18n/i18n';
import { DateField } from '@/widgets/form/DateField';
import { TextField } from '@/widgets/form/TextField';
import { AdaptiveGrid } from '@/widgets/layout/AdaptiveGrid';
import { CaptureDigitalSignature } from '@/widgets/media/CaptureDigitalSignature';
import { type FollowupForm } from './followupForm';

/** The fields for the test drives that are done, and for the customer's license and signature. */
export function TestDriveDone({ form }: { form: FollowupForm }) {
  const { data, onAddFollowupDataChange } = form;
  const models = usePart(data, state => state.modelList);
  const signature = usePart(data, state => state.digitalSignatureURL);
  return (
    <View testID="test-drives-done">
      <DrivesDoneFields
        choices={form}
        models={models}
        onAdd={() => onAddFollowupDataChange('ADD_MORE_PREFERENCE')}
        onRemove={row => onAddFollowupDataChange('REMOVE_PREFERENCE', row)}
        onUpdate={update => onAddFollowupDataChange('UPDATE_PREFERENCE', update)}
        section={data}
      />
      <AdaptiveGrid>
        {isOn('FOLLOWUP_DRIVING_LICENSE_NUMBER') && <LicenseNumberField form={form} />}
        {isOn('FOLLOWUP_DRIVING_LICENSE_EXPIRY_DATE') && (
          <DateField
            section={data}
            onChange={onAddFollowupDataChange}
            name="drivingLicenseExpiryDate"
            label={t('testDriveDeclartaion.placeholders.drivingLicenseExpiryDate')}
            onPress={form.onLicenseExpiryDateClick}
            testID="add-followup-license-expiry-date"
          />
        )}
      </AdaptiveGrid>
      {isOn('TEST_DRIVE_DIGITAL_SIGNATURE') && (
        <CaptureDigitalSignature
          imageUrl={signature}
          onDigitalSignatureCapture={image => onAddFollowupDataChange('DIGITAL_SIGNATURE_URL', image)}
        />
      )}
    </View>
  );
}

/**
 * The field for the customer's driving license number. It appears for a finished and for a planned test drive, and
 * shows the same number in both places.
 */
export const LicenseNumberField = ({ form }: { form: FollowupForm }) => (
  <TextField
    section={form.data}
    onChange={form.onAddFollowupDataChange}
    name="drivingLicenseNumber"
    label={t('testDriveDeclartaion.placeholders.drivingLicenseNumber')}
    testID="add-followup-license-number-input"
  />
);
