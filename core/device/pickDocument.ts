import { logCloudWatchError } from '@/core/http/errorLog';
import { toast } from '@/core/screen/toast';
import { uuid } from '@/core/values/uuid';
import { t } from '@/i18n/i18n';
import { pickOneDocument } from '@/platform/documentPicker';
import { generateExtensionFromName } from './fileNames';
import { type PickedFile } from './pickedFile';

/** The PDF of the user's choice. None when nothing was chosen, or when it can't be read, which the user is told. */
export async function pickDocument(): Promise<PickedFile[]> {
  try {
    const picked = await pickOneDocument('application/pdf');
    if (!picked) return [];
    const { uri, base64, mimeType: type = 'application/octet-stream' } = picked;
    const name = picked.name || `${uuid()}.pdf`;
    const content = `data:${type};base64,${base64}`;
    return [{ uri, name, type, base64: content, extension: generateExtensionFromName(name) }];
  } catch (reason) {
    // Its name may be the customer's.
    const error = reason instanceof Error ? reason.name : undefined;
    void logCloudWatchError('OTHER_API', { message: 'Document picker failed', error });
    toast.error(t('common.errors.somethingWentWrong'));
    return [];
  }
}
