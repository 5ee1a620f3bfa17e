import { usePart, type ReadonlyStore } from '@/core/screen/screenStore';
import { isOn, isRequired } from '@/core/settings/remoteSettings';
import { idOf, type OptionItem, type SelectionValue } from '@/core/values/selection';
import { t } from '@/i18n/i18n';
import { type TestDriveVehicleOption } from '@/services/masters/testDriveVehicles';
import { ChoiceField } from '@/widgets/form/ChoiceField';
import { AdaptiveGrid } from '@/widgets/layout/AdaptiveGrid';
import { type TestDriveVehicle } from './testDriveVehicle';

type TestDriveVehicleFieldsProps = {
  section: ReadonlyStore<TestDriveVehicle>;
  /** The models to choose from. Undefined while they are loading */
  models: OptionItem[] | undefined;
  /**
   * Called when the user chooses a model, a vehicle or a variant. `testDriveVehicleCascade` creates these functions.
   */
  choose: {
    MODEL_VALUE: (model: SelectionValue | null) => unknown;
    TEST_DRIVE_VEHICLE_VALUE: (vehicle: SelectionValue<TestDriveVehicleOption> | null) => unknown;
    VARIANT_VALUE: (variant: SelectionValue | null) => unknown;
  };
  isByVehicle?: boolean;
  isVariantMandatory?: boolean;
  disabled?: boolean;
  testIDs: { model: string; vehicle: string; variant: string };
};

/**
 * The fields for the vehicle that a customer drives. If the user chooses one of the outlet's own vehicles, the variant
 * is filled in and can't be changed.
 */
export function TestDriveVehicleFields({
  section,
  models,
  choose,
  isByVehicle = isOn('TEST_DRIVE_VEHICLE'),
  isVariantMandatory = isRequired('FOLLOWUP_TEST_DRIVE_VARIANT'),
  disabled,
  testIDs,
}: TestDriveVehicleFieldsProps) {
  const hasNoVariant = usePart(
    section,
    ({ testDriveVehicleValue, variantValue }) => !!idOf(testDriveVehicleValue) && !idOf(variantValue),
  );
  return (
    <AdaptiveGrid>
      <ChoiceField
        section={section}
        name="modelValue"
        data={models}
        onChange={(_, model) => choose.MODEL_VALUE(model)}
        label={t('addFollowUps.placeholders.model')}
        mandatory
        disabled={disabled}
        testID={testIDs.model}
      />
      {isByVehicle && (
        <ChoiceField
          section={section}
          name="testDriveVehicleValue"
          options="testDriveVehicleList"
          onChange={(_, vehicle) => choose.TEST_DRIVE_VEHICLE_VALUE(vehicle)}
          label={t('addFollowUps.placeholders.testDriveVehicle')}
          mandatory
          disabled={disabled}
          testID={testIDs.vehicle}
        />
      )}
      {!(isByVehicle && hasNoVariant) && (
        <ChoiceField
          section={section}
          name="variantValue"
          options="variantList"
          onChange={(_, variant) => choose.VARIANT_VALUE(variant)}
          label={t('addFollowUps.placeholders.varient')}
          mandatory={isVariantMandatory}
          disabled={disabled || isByVehicle}
          testID={testIDs.variant}
        />
      )}
    </AdaptiveGrid>
  );
}
