import { asRecord, asText } from '@/core/values/readers';
import { given, read } from '@/services/shapes/requests';
import { inBody, passThrough } from '@/services/shapes/zepShapes';

/** An address that takes one upload, by PUT. */
export const fetchPresignedUrl = passThrough(
  read('ZEP_ENQUIRIES', 'GET_PRESIGNED_URL', given<{ bucketName: string; fileName: string }>),
  inBody(asRecord({}, { preSignedURL: asText })),
);
