import { text } from '@/backend/http/fields';
import { uploadAddress } from '@/backend/services/storage';
import { success, type ZepOperations } from '@/backend/services/zep';

export const uploadOperations: ZepOperations = {
  '/v1/leads/putS3Object': ({ body, c }) =>
    success(null, { preSignedURL: uploadAddress(c, text(body, 'bucketName'), text(body, 'fileName')) }),
};
