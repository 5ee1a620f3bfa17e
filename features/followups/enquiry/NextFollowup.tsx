import { StyleSheet, View } from 'react-native';
import { usePart } from '@/core/screen/screenStore';
import { isOn } from '@/core/settings/remoteSettings';
import { isVisitLikeMode } from '@/features/followups/followupModes';
import { TestDriveVehicleFields } from '@/features/followups/testDrive/TestDriveVehicleFields';
import { t } from '@/i18n/i18n';
import { ChoiceField } from '@/widgets/form/ChoiceField';
import { DateField } from '@/widgets/form/DateField';
import { FormPart } from '@/widgets/form/FieldAnchor';
import { AdaptiveGrid } from '@/widgets/layout/AdaptiveGrid';
import { Text } from '@/widgets/theme/Text';
import { StageField, TestDriveStage, Tick } from './followupFields';
import { type FollowupForm } from './followupForm';
import { PLANNED_DRIVE, hasSeparateNextDrive, isRequestToLost, isTestDrivePlanned } from './followupRules';
import { LicenseNumberField } from './TestDriveDone';

/** The fields for the next follow-up. They are hidden if the lead is to be marked as lost. */
export function NextFollowup({ form }: { form: FollowupForm }) {
  const { data, onAddFollowupDataChange } = form;
  const isLost = usePart(data, isRequestToLost);
  const isVisit = usePart(data, state => isVisitLikeMode(state.nextFollowupModeValue));
  const isDriveDone = usePart(data, state => state.TestDriveCheckbox);
  const isByTick = usePart(data, state => state.testDriveToBeDone);
  const isDrive = usePart(data, isTestDrivePlanned);
  if (isLost) return null;
  const mayTick = isVisit && isOn('TEST_DRIVE_CHECKBOX_FEATURE') && (hasSeparateNextDrive() || !isDriveDone);
  return (
    <View testID="next-followup">
      <Text accessibilityRole="header" style={styles.heading} weight="bold">
        {t('addFollowUps.headings.nextFollowupdetails')}
      </Text>
      <AdaptiveGrid>
        <DateField
          section={data}
          onChange={() => onAddFollowupDataChange('NEXT_FOLLOWUP_DATE_AND_TIME', null)}
          name="nextFollowUpDateAndTime"
          kind="DATE_WITH_TIME"
          label={t('addFollowUps.placeholders.nextFollowUpDateAndTime')}
          mandatory
          onPress={form.onNextFollowupDateTimeClick}
          testID="add-followup-next-date"
        />
        <ChoiceField
          section={data}
          onChange={onAddFollowupDataChange}
          name="nextFollowupModeValue"
          options="nextFollowupModeList"
          label={t('addFollowUps.placeholders.nextFollowUpMode')}
          mandatory
          testID="add-followup-next-mode-dropdown"
        />
        {mayTick && (
          <Tick
            form={form}
            isTicked={state => state.testDriveToBeDone}
            label={t('addFollowUps.placeholders.testDriveToBeScheduled')}
            onChange={form.onTestDriveToBeDoneChange}
            testID="add-followup-test-drive-planned-checkbox"
          />
        )}
        {isByTick ? <TestDriveStage mandatory time="next" /> : <StageField form={form} time="next" />}
      </AdaptiveGrid>
      {isDrive && <PlannedDrive form={form} />}
    </View>
  );
}

function PlannedDrive({ form }: { form: FollowupForm }) {
  const models = usePart(form.data, state => state.modelList);
  return (
    <View testID="planned-test-drive">
      <FormPart value={PLANNED_DRIVE}>
        <TestDriveVehicleFields
          choose={form.onPlannedVehicleChange}
          testIDs={{
            model: 'planned-test-drive-model-dropdown',
            vehicle: 'planned-test-drive-vehicle-dropdown',
            variant: 'planned-test-drive-variant-dropdown',
          }}
          models={models}
          section={form.planned}
        />
      </FormPart>
      <AdaptiveGrid>
        {isOn('FOLLOWUP_DRIVING_LICENSE_NUMBER') && <LicenseNumberField form={form} />}
      </AdaptiveGrid>
    </View>
  );
}

const styles = StyleSheet.create({ heading: { paddingVertical: 8 } });
