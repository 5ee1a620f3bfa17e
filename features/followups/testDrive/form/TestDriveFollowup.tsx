import { StyleSheet, View } from 'react-native';
import { usePart } from '@/core/screen/screenStore';
import { isOn, isRequired } from '@/core/settings/remoteSettings';
import { useAppSelector } from '@/core/store/store';
import { t } from '@/i18n/i18n';
import { ChoiceField } from '@/widgets/form/ChoiceField';
import { DateField } from '@/widgets/form/DateField';
import { TextField } from '@/widgets/form/TextField';
import { AdaptiveGrid } from '@/widgets/layout/AdaptiveGrid';
import { CaptureDigitalSignature } from '@/widgets/media/CaptureDigitalSignature';
import { DialogButtons } from '@/widgets/modals/DialogButtons';
import { space } from '@/widgets/theme/tokens';
import { TestDriveDocuments } from './TestDriveDocuments';
import { type TestDriveForm } from './testDriveForm';

type TestDriveFollowupProps = { form: TestDriveForm; onCancel: () => void };

/** The fields for the result of a test drive. They appear once the drive has ended. */
export function TestDriveFollowup({ form, onCancel }: TestDriveFollowupProps) {
  const isEnded = usePart(form.details, drive => drive.locationCapturingState === 'CAPTURED');
  const isInternetAvailable = useAppSelector(state => state.app.isInternetAvailable);
  if (!isEnded) return null;
  const field = { section: form.followup, onChange: form.onAddFollowupDataChange };
  return (
    <View style={styles.section} testID="test-drive-followup">
      <AdaptiveGrid>
        <DateField
          {...field}
          name="likelyPurchaseDate"
          label={t('addFollowUps.placeholders.likelyPurchaseDate')}
          mandatory
          onPress={form.onLikelyPurchaseDateClick}
          testID="test-drive-likely-purchase-date"
        />
        <ChoiceField
          {...field}
          name="currentStatusValue"
          options="currentStatusList"
          label={t('addFollowUps.placeholders.currentStatus')}
          mandatory={isInternetAvailable || form.testDriveType === 'FOLLOWUP'}
          disabled
          testID="test-drive-current-status-dropdown"
        />
        <ChoiceField
          {...field}
          name="currentFollowupModeValue"
          options="currentFollowupModeList"
          label={t('addFollowUps.placeholders.currentMode')}
          mandatory
          testID="test-drive-current-mode-dropdown"
        />
        <ChoiceField
          {...field}
          name="currentFollowupStageValue"
          options="currentFollowupStageList"
          label={t('addFollowUps.placeholders.currentStage')}
          mandatory
          disabled
          testID="test-drive-current-stage-dropdown"
        />
        {isOn('TEST_DRIVE_FEEDBACK') && (
          <TextField
            {...field}
            name="remarks"
            label={t('addFollowUps.placeholders.remarks')}
            mandatory={isRequired('TEST_DRIVE_FEEDBACK')}
            testID="test-drive-remarks-input"
          />
        )}
        <DateField
          section={form.followup}
          onChange={() => form.onAddFollowupDataChange('NEXT_FOLLOWUP_DATE_AND_TIME', null)}
          name="nextFollowUpDateAndTime"
          kind="DATE_WITH_TIME"
          label={t('addFollowUps.placeholders.nextFollowUpDateAndTime')}
          mandatory
          onPress={form.onNextFollowupDateTimeClick}
          testID="test-drive-next-date"
        />
        <ChoiceField
          {...field}
          name="nextFollowupModeValue"
          options="nextFollowupModeList"
          label={t('addFollowUps.placeholders.nextFollowUpMode')}
          mandatory
          testID="test-drive-next-mode-dropdown"
        />
        <ChoiceField
          {...field}
          name="nextFollowupStageValue"
          options="nextFollowupStageList"
          label={t('addFollowUps.placeholders.nextFollowUpStage')}
          mandatory
          testID="test-drive-next-stage-dropdown"
        />
      </AdaptiveGrid>
      <TestDriveDocuments disabled={!form.details.read().isTestDriveBeforeDocumentsEnabled} form={form} />
      {isOn('TEST_DRIVE_DIGITAL_SIGNATURE') && form.testDriveType === 'FOLLOWUP' && <Signature form={form} />}
      <DialogButtons
        back={{ label: t('common.actions.cancel'), onPress: onCancel, testID: 'test-drive-cancel-button' }}
        onward={{
          label: t('common.actions.submitLowerCase'),
          onPress: form.onSubmit,
          testID: 'test-drive-submit-button',
        }}
      />
    </View>
  );
}

const Signature = ({ form }: { form: TestDriveForm }) => (
  <CaptureDigitalSignature
    imageUrl={usePart(form.details, drive => drive.digitalSignatureURL)}
    onDigitalSignatureCapture={image => form.onTestDriveDetailsChange('DIGITAL_SIGNATURE_URL', image)}
  />
);

const styles = StyleSheet.create({ section: { gap: space.md } });
