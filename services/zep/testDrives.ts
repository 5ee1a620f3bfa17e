import { getUrlFromConfigurations } from '@/core/http/endpoints';
import { urlToBase64 } from '@/core/documents';
import { formatError, type ServerMessage, serverMessage, type ServiceResult } from '@/services/serviceResult';
import { operation } from '@/services/shapes/operation';
import { given, query, write } from '@/services/shapes/requests';
import { bodyData, payloadRequired, readFailure, saying } from '@/services/shapes/zepShapes';

// Whether a vehicle is free is asked with the follow-ups.

type DeclarationRequest = {
  /** 1 for the document itself */
  download_file?: number | string;
};

const declaration = write('ZEP_ENQUIRIES', 'TEST_DRIVE_DECLARATION', given<object>);

const sendDeclaration = saying(payloadRequired(declaration, bodyData<object>), serverMessage);

/** The document comes as bare Base64 text. */
const downloadDeclaration = operation(declaration, {
  data: (document: string) => document,
  refuses: document => typeof document !== 'string',
  refusalText: () => readFailure('TEST_DRIVE_DECLARATION'),
  refusalData: 'nothing',
  fixedText: readFailure('TEST_DRIVE_DECLARATION'),
});

export function postTestDriveDeclaration(
  record: DeclarationRequest = {},
): Promise<ServiceResult<string | object, ServerMessage>> {
  return Number(record.download_file) === 1 ? downloadDeclaration(record) : sendDeclaration(record);
}

/** The picture of a driven route as a data address; none when it can't be had. */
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
    const address = getUrlFromConfigurations('ZEP_ENQUIRIES', 'ROUTE_MAP_URL', picture);
    return { error: false, data: await urlToBase64(address) };
  } catch (fault) {
    return { error: true, message: formatError(fault), data: fault };
  }
}
