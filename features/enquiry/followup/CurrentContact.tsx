import { StyleSheet } from 'react-native';
import { usePart } from '@/core/screen/screenStore';
import { useCreateEnquiry } from '@/features/enquiry/wizard/CreateEnquiryContext';
import { DrivesDoneFields } from '@/features/followups/testDrive/DrivesDoneFields';
import { t } from '@/i18n/i18n';
import { ChoiceField } from '@/widgets/form/ChoiceField';
import { TickField } from '@/widgets/form/TickField';
import { AdaptiveGrid } from '@/widgets/layout/AdaptiveGrid';
import { Text } from '@/widgets/theme/Text';
import { space } from '@/widgets/theme/tokens';
import { ContactStageField } from './ContactStageField';
import { mayDriveBeDone } from './followupStepRules';

/** The fields for the current conversation with the customer. */
export function CurrentContact() {
  const wizard = useCreateEnquiry();
  const { followupInformation, vehicleInformation, onFollowupInformationChange } = wizard;
  const followup = { section: followupInformation, onChange: onFollowupInformationChange };
  const hasTick = usePart(followupInformation, mayDriveBeDone);
  const isDriveDone = usePart(followupInformation, state => state.testDriveCheckbox);
  const models = usePart(vehicleInformation, state => state.modelList);
  return (
    <>
      <Text accessibilityRole="header" style={styles.heading} weight="bold">
        {t('addFollowUps.headings.currentFollowupdetails')}
      </Text>
      <AdaptiveGrid>
        <ChoiceField
          {...followup}
          name="currentFollowupModeValue"
          options="currentFollowupModeList"
          label={t('addFollowUps.placeholders.currentMode')}
          mandatory
          testID="followup-information-current-followup-mode-dropdown"
        />
        {hasTick && (
          <TickField
            {...followup}
            name="testDriveCheckbox"
            label={t('addFollowUps.placeholders.testDriveDone')}
            testID="followup-information-test-drive-checkbox"
          />
        )}
        <ContactStageField time="current" />
      </AdaptiveGrid>
      {isDriveDone && (
        <DrivesDoneFields
          choices={wizard}
          models={models}
          onAdd={() => onFollowupInformationChange('ADD_MORE_PREFERENCE')}
          onRemove={row => onFollowupInformationChange('REMOVE_PREFERENCE', row)}
          onUpdate={update => onFollowupInformationChange('UPDATE_PREFERENCE', update)}
          section={followupInformation}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({ heading: { paddingTop: space.md } });
