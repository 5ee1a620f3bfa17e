import { isOn } from '@/core/settings/remoteSettings';
import { asId, asRecord, asText, asTextOrBlank, mapped, type Read } from '@/core/values/readers';
import { type OptionItem } from '@/core/values/selection';
import { FetchType } from '@/services/fetchType';
import { type ServiceResult } from '@/services/serviceResult';
import { options } from '@/services/shapes/mastersShapes';
import { get, query } from '@/services/shapes/requests';
import { fetchVarinatList } from './catalogue';
import { scope } from './scope';

const asTestDriveVehicle = asRecord(
  { vehicleId: asId, modelName: asTextOrBlank, variantName: asTextOrBlank },
  {
    /** The registration number. A new vehicle has none yet. */
    registrationNo: asText,
  },
);
type TestDriveVehicleRow = Read<typeof asTestDriveVehicle>;

export type TestDriveVehicleOption = OptionItem & { registartionNumber?: string; item?: TestDriveVehicleRow };

const fetchVehicles = options(
  get('COMMON_MASTERS', 'TESTDRIVEVEHICLES_LIST', (modelCode: string) => {
    const { lob, outletId } = scope();
    return query({ lob, modelCode, dealerCode: outletId, status: true });
  }),
  mapped(asTestDriveVehicle, (item): TestDriveVehicleOption => ({
    _id: item.vehicleId,
    value: item.modelName,
    registartionNumber: item.registrationNo,
    displayLabel: isOn('APPEND_CODE_ON_VARIANT')
      ? [item.vehicleId, item.variantName].filter(Boolean).join(' - ')
      : undefined,
    item,
  })),
  'Error in Fetching Test Drive Vehicles',
);

/** Loads the vehicles for test drives. If the outlet has none, some markets offer the model's variants instead. */
export async function fetchTestDriveVehicleList(
  modelCode: string,
): Promise<ServiceResult<TestDriveVehicleOption[]>> {
  const result = await fetchVehicles(modelCode);
  const isEmpty = !result.error && result.data?.length === 0;
  return isEmpty && isOn('APPEND_CODE_ON_VARIANT')
    ? fetchVarinatList({ modelCode })(FetchType.ONLINE)
    : result;
}
