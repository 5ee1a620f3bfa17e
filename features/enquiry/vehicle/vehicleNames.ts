import { type VehicleFields } from '@/core/enquiry/enquiryFields';
import { joined } from '@/core/values/joined';
import { type VehicleCodes, vehicleNames, withNames } from '@/widgets/vehicles/storedNames';

async function named<Vehicle extends VehicleCodes>(vehicle: Vehicle): Promise<Vehicle> {
  const result = await withNames(vehicle, vehicleNames);
  return result.error ? vehicle : result.data;
}

/** The parts of the field names that distinguish the first, second and third preferred vehicle */
const choices = ['', '_secondary_preference', '_third_preference'] as const;

async function namesOfChoice(record: VehicleFields, choice: (typeof choices)[number]) {
  const { variant, color } = await named({
    model_code: record[`model${choice}_code`] ?? undefined,
    variant_code: record[`variant${choice}_code`] ?? undefined,
    variant: record[`variant${choice}`] ?? undefined,
    color_code: record[`color${choice}_code`] ?? undefined,
    color: record[`color${choice}`] ?? undefined,
  });
  return { [`variant${choice}`]: variant, [`color${choice}`]: color };
}

/** Adds the missing names of a record's vehicles. A record from another system may contain only their codes. */
export async function withVehicleNames<Stored extends VehicleFields>(record: Stored): Promise<Stored> {
  const { manufacturer_code, manufacturer, old_model_code, old_model } = record;
  const { old_variant_code, old_variant, old_color_code, old_color } = record;
  const [old, ...wanted] = await Promise.all([
    named({
      ...{ manufacturer_code, manufacturer, old_model_code, old_model },
      ...{ old_variant_code, old_variant, old_color_code, old_color },
    }),
    ...choices.map(choice => namesOfChoice(record, choice)),
  ]);
  return { ...record, ...old, ...joined(wanted) };
}
