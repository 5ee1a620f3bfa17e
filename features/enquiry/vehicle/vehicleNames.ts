import { type VehicleFields } from '@/core/enquiry/enquiryFields';
import { withNames } from '@/features/prebookings/storedNames';

async function named<Vehicle extends Parameters<typeof withNames>[0]>(vehicle: Vehicle): Promise<Vehicle> {
  const result = await withNames(vehicle);
  return result.error ? vehicle : result.data;
}

/** A record whose vehicles have the names that it lacks: made elsewhere, it may hold codes alone. */
export async function withVehicleNames<Stored extends VehicleFields>(record: Stored): Promise<Stored> {
  const { variant, variant_code, color, color_code, model_code } = record;
  const { manufacturer_code, manufacturer, old_model_code, old_model } = record;
  const { old_variant_code, old_variant, old_color_code, old_color } = record;
  const [first, second, third, old] = await Promise.all([
    named({ model_code, variant_code, variant, color_code, color }),
    named({
      model_code: record.model_secondary_preference_code ?? undefined,
      variant_code: record.variant_secondary_preference_code ?? undefined,
      variant: record.variant_secondary_preference ?? undefined,
      color_code: record.color_secondary_preference_code ?? undefined,
      color: record.color_secondary_preference ?? undefined,
    }),
    named({
      model_code: record.model_third_preference_code ?? undefined,
      variant_code: record.variant_third_preference_code ?? undefined,
      variant: record.variant_third_preference ?? undefined,
      color_code: record.color_third_preference_code ?? undefined,
      color: record.color_third_preference ?? undefined,
    }),
    named({
      ...{ manufacturer_code, manufacturer, old_model_code, old_model },
      ...{ old_variant_code, old_variant, old_color_code, old_color },
    }),
  ]);
  return {
    ...record,
    ...old,
    variant: first.variant,
    color: first.color,
    variant_secondary_preference: second.variant,
    color_secondary_preference: second.color,
    variant_third_preference: third.variant,
    color_third_preference: third.color,
  };
}
