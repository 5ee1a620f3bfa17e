import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { deriveStore, usePart, type ReadonlyStore } from '@/core/screen/screenStore';
import { isOn, isRequired } from '@/core/settings/remoteSettings';
import { numberRegex } from '@/core/values/numbers';
import { type OptionItem } from '@/core/values/selection';
import { t } from '@/i18n/i18n';
import { IconLink } from '@/widgets/buttons/IconLink';
import { FormPart } from '@/widgets/form/FieldAnchor';
import { TextField } from '@/widgets/form/TextField';
import { AdaptiveGrid } from '@/widgets/layout/AdaptiveGrid';
import { ExpoIcons } from '@/widgets/theme/ExpoIcons';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import {
  createTestDrivePreference,
  type DrivesDone,
  type DrivesDoneChoices,
  MOST_DRIVES,
  type TestDrivePreference,
} from './drivesDone';
import { TestDriveVehicleFields } from './TestDriveVehicleFields';

type DrivesDoneFieldsProps = {
  section: ReadonlyStore<DrivesDone>;
  models: OptionItem[] | undefined;
  choices: DrivesDoneChoices;
  onAdd: () => void;
  onRemove: (row: number) => void;
  onUpdate: (update: { index: number; fields: Partial<TestDrivePreference> }) => void;
};

/** The fields for the test drives that the customer has taken: one, or up to three in some markets. */
export function DrivesDoneFields({ onAdd, ...form }: DrivesDoneFieldsProps) {
  const drives = usePart(form.section, state => state.testDrivePreferenceList.length);
  const mayBeSeveral = isOn('MULTIPLE_TEST_DRIVE_FOLLOWUP');
  return (
    <View style={styles.drives}>
      {Array.from({ length: drives }, (_, row) => (
        <FormPart key={row} value={row}>
          <Drive {...form} isNumbered={mayBeSeveral} row={row} />
        </FormPart>
      ))}
      {mayBeSeveral && drives < MOST_DRIVES && (
        <IconLink
          icon="plus"
          label={t('createEnquiry.vehicleInformation.placeholders.addMorePreference')}
          onPress={onAdd}
          testID="followup-add-more-preference-button"
        />
      )}
    </View>
  );
}

/** An empty test drive. It is shown for the short moment in which the row of a removed test drive is still rendered. */
const noDrive = createTestDrivePreference();

type DriveProps = Omit<DrivesDoneFieldsProps, 'onAdd'> & { row: number; isNumbered: boolean };

function Drive({ section, models, choices, onRemove, onUpdate, row, isNumbered }: DriveProps) {
  const [drive] = useState(() =>
    deriveStore(section, state => state.testDrivePreferenceList[row] ?? noDrive),
  );
  const testID = (field: string) => `followup-information-test-drive-${field}-${row}`;
  const measure = (name: 'distance' | 'duration') => ({
    section: drive,
    name,
    onChange: (_: string, text: string) => onUpdate({ index: row, fields: { [name]: numberRegex(text) } }),
    keyboardType: 'numeric' as const,
  });
  return (
    <View style={styles.drive} testID="test-drive-done">
      {isNumbered && (
        <View style={styles.title}>
          <Text accessibilityRole="header" weight="bold">
            {`${t('enquiryDetails.headings.testDrive')} ${row + 1}`}
          </Text>
          {row > 0 && (
            <ExpoIcons
              accessibilityLabel={t('common.actions.removePreference')}
              color={lightColors.primaryRed}
              iconName="delete"
              iconSize={20}
              iconType="AntDesign"
              onPress={() => onRemove(row)}
              testID={`followup-remove-preference-button-${row}`}
            />
          )}
        </View>
      )}
      <TestDriveVehicleFields
        choose={{
          MODEL_VALUE: model => choices.onPreferenceModelChange(model, row),
          TEST_DRIVE_VEHICLE_VALUE: vehicle => choices.onPreferenceVehicleChange(vehicle, row),
          VARIANT_VALUE: variant => choices.onPreferenceVariantChange(variant, row),
        }}
        testIDs={{
          model: testID('model-dropdown'),
          vehicle: testID('vehicle-dropdown'),
          variant: testID('variant-dropdown'),
        }}
        models={models}
        section={drive}
      />
      <AdaptiveGrid>
        {isOn('TEST_DRIVE_DISTANCE') && (
          <TextField
            {...measure('distance')}
            label={t('testDriveDetails.placeholders.distance')}
            mandatory={isRequired('TEST_DRIVE_DISTANCE')}
            testID={testID('distance-input')}
          />
        )}
        {isOn('TEST_DRIVE_DURATION') && (
          <TextField
            {...measure('duration')}
            label={t('testDriveDetails.placeholders.duration')}
            mandatory={isRequired('TEST_DRIVE_DURATION')}
            testID={testID('duration-input')}
          />
        )}
      </AdaptiveGrid>
    </View>
  );
}

const styles = StyleSheet.create({
  drives: { gap: 8 },
  drive: { gap: 8 },
  title: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 44 },
});
