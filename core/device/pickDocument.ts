import { logCloudWatchError } from '@/core/http/errorLog';
import { toast } from '@/core/screen/toast';
import { uuid } from '@/core/values/uuid';
import { t } from '@/i18n/i18n';
import { pickOneDocument } from '@/platform/documentPicker';
import { generateExtensionFromName } from './fileNames';
import { type PickedFile } from './pickedFile';

/** A PDF of the user's choice. Nothing when none was chosen, or when it can't be read, which the user is told. */
export async function pickDocument(): Promise<PickedFile | undefined> {
  try {
    const picked = await pickOneDocument('application/pdf');
    if (!picked) return undefined;
    const { uri, base64, mimeType: type = 'application/octet-stream' } = picked;
    const name = picked.name || `${uuid()}.pdf`;
    return {
      uri,
      name,
      type,
      base64: `data:${type};base64,${base64}`,
      extension: generateExtensionFromName(name),
    };
  } catch (fault) {
    // Its name may be the customer's.
    const error = fault instanceof Error ? fault.name : undefined;
    void logCloudWatchError('OTHER_API', { message: 'Document picker failed', error });
    toast.error(t('common.errors.somethingWentWrong'));
    return undefined;
  }
}
