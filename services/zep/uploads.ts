import { type ZepResponse } from '@/services/serviceResult';
import { given, read } from '@/services/shapes/requests';
import { passThrough, wholeBody } from '@/services/shapes/zepShapes';

/** An address that takes one upload, by PUT. */
export const fetchPresignedUrl = passThrough(
  read('ZEP_ENQUIRIES', 'GET_PRESIGNED_URL', given<{ bucketName: string; fileName: string }>),
  wholeBody<ZepResponse & { preSignedURL?: string }>,
);
