import { asRecord, asText } from '@/core/values/readers';
import { given, read } from '@/services/shapes/requests';
import { inBody, passThrough } from '@/services/shapes/zepShapes';

/** Loads a URL to which one file can be uploaded with PUT. */
export const fetchPresignedUrl = passThrough(
  read('ZEP_ENQUIRIES', 'GET_PRESIGNED_URL', given<{ bucketName: string; fileName: string }>),
  inBody(asRecord({}, { preSignedURL: asText })),
);
