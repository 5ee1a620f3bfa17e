import { type ReadonlyStore } from '@/core/screen/screenStore';
import { isPrebookingFieldShown, isPrebookingFieldRequired } from '@/core/settings/remoteSettings';
import { type OptionItem, type SelectionValue } from '@/core/values/selection';
import { t } from '@/i18n/i18n';
import { ChoiceField } from '@/widgets/form/ChoiceField';
import { GridCells } from '@/widgets/layout/AdaptiveGrid';
import { type VehicleChoice, type VehicleChoiceType } from '@/widgets/vehicles/vehicleChoice';

const levels = [
  { field: 'MODEL', name: 'modelValue', options: 'modelList', label: 'model', id: 'model' },
  { field: 'VARIANT', name: 'variantValue', options: 'variantList', label: 'varient', id: 'variant' },
  { field: 'COLOR', name: 'colorValue', options: 'colorList', label: 'color', id: 'color' },
] as const;

type VehicleChoiceFieldsProps = {
  section: ReadonlyStore<VehicleChoice & { modelList?: OptionItem[] }>;
  onChange: (type: VehicleChoiceType, value: SelectionValue | null) => void;
  isShown?: (field: (typeof levels)[number]['field']) => boolean;
  testID: (level: (typeof levels)[number]['id']) => string;
};

/** The fields for the vehicle of a sale, from model to colour. They must be inside a `GridFrame`. */
export const VehicleChoiceFields = ({
  isShown = isPrebookingFieldShown,
  testID,
  ...vehicle
}: VehicleChoiceFieldsProps) => (
  <GridCells>
    {levels
      .filter(({ field }) => isShown(field))
      .map(({ field, name, options, label, id }) => (
        <ChoiceField
          {...vehicle}
          key={field}
          label={t(`preBooking.vehicleDetails.placeholders.${label}`)}
          mandatory={isPrebookingFieldRequired(field)}
          name={name}
          options={options}
          testID={testID(id)}
        />
      ))}
  </GridCells>
);
