import { urlToBase64 } from '@/core/device/documents';
import { getUrlFromConfigurations } from '@/core/http/endpoints';
import { asBit, asCount, asRecord, asText } from '@/core/values/readers';
import {
  firstMessage,
  formatError,
  type ServerMessage,
  serverMessage,
  type ServiceResult,
} from '@/services/serviceResult';
import { operation } from '@/services/shapes/operation';
import { download, given, givenOrEmpty, query, read, write } from '@/services/shapes/requests';
import {
  bodyData,
  inData,
  mustBeRead,
  payloadRequired,
  readFailure,
  saying,
} from '@/services/shapes/zepShapes';

export type TestDriveAvailabilityRequest = {
  outlet_id: string;
  test_drive_model_id: string;
  preferred_date_time: string;
  userTimezone: string;
};

const asAvailability = asRecord(
  {},
  {
    /** 0 if the vehicle is taken, otherwise 1 or the number of free vehicles */
    slotAvailable: mustBeRead<number>(value => asBit(value) ?? asCount(value)),
    /** The next time at which the vehicle is free. */
    AvailableTimeSlot: asText,
  },
);

export const testDriveAvailability = saying(
  payloadRequired(
    read('ZEP_FOLLOWUP', 'TEST_DRIVE_AVAILABILITY', given<TestDriveAvailabilityRequest>),
    inData(asAvailability),
  ),
  body => firstMessage(body) ?? '',
);

/** The handover of a vehicle to a customer for a test drive. Times are local times in `userTimezone`. */
export type TestDriveDeclarationRequest = {
  /** The lead's id */
  id: string;
  registration_number?: string;
  vin_number?: string;
  owner_id?: string;
  owner_name?: string;
  departure_datetime?: string;
  completion_datetime?: string;
  userTimezone?: string;
  departure_kms?: string;
  departure_fuel?: string;
  model_code?: string;
  model?: string;
  variant_code?: string;
  variant?: string;
  test_drive_model_id?: string;
  test_drive_model_name?: string;
  /** 1 requests the declaration itself as a PDF in the response. */
  download_file?: number | string;
};

const declaration = givenOrEmpty<TestDriveDeclarationRequest>;

const sendDeclaration = saying(
  payloadRequired(write('ZEP_ENQUIRIES', 'TEST_DRIVE_DECLARATION', declaration), bodyData),
  serverMessage,
);

/** Reads the declaration's PDF, which is sent as plain Base64 text. */
const asDocument = (body: unknown) => (typeof body === 'string' ? body : undefined);
const downloadDeclaration = operation(download('ZEP_ENQUIRIES', 'TEST_DRIVE_DECLARATION', declaration), {
  data: asDocument,
  refuses: document => asDocument(document) === undefined,
  refusalText: () => readFailure('TEST_DRIVE_DECLARATION'),
  refusalData: 'nothing',
  fixedText: readFailure('TEST_DRIVE_DECLARATION'),
});

export function postTestDriveDeclaration(
  record: Partial<TestDriveDeclarationRequest> = {},
): Promise<ServiceResult<unknown, ServerMessage>> {
  return Number(record.download_file) === 1 ? downloadDeclaration(record) : sendDeclaration(record);
}

/** Loads the picture of a driven route as a data URL. `data` is missing if there is no picture. */
export async function fetchRouteMap({
  encodedValue,
  size,
}: {
  /** The route as an encoded polyline */
  encodedValue: string;
  size: string;
}): Promise<ServiceResult<string>> {
  try {
    const picture = query({ path: btoa(encodedValue), size, weight: 10, color: 'blue' });
    const url = getUrlFromConfigurations('ZEP_ENQUIRIES', 'ROUTE_MAP_URL', picture);
    const answer = await urlToBase64(url);
    // A network's login page may be sent instead of the picture.
    return { error: false, data: answer?.startsWith('data:text/') ? undefined : answer };
  } catch (error) {
    return { error: true, message: formatError(error), data: error };
  }
}
