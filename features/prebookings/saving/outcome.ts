import { goBack } from '@/core/screen/goBack';
import { toast } from '@/core/screen/toast';
import {
  serverMessage,
  type ServerMessage,
  type ServiceResult,
  shownMessage,
  successText,
} from '@/services/serviceResult';
import { savePrebookingDraft, updatePrebookingDraft } from '@/services/zep/drafts';
import { type PrebookingPayload } from '@/services/zep/prebookings';
import { type Leave } from '@/widgets/form/useFreshForm';

/**
 * Waits for a request and shows whether it has worked. The form is left only after a success, otherwise everything that
 * the user has entered would be lost.
 */
export async function finish<Data>(
  request: Promise<ServiceResult<Data, ServerMessage>>,
  success: string | ((data: Data | undefined) => string),
  leave: Leave,
  goOn: (data: Data | undefined) => void = goBack,
): Promise<void> {
  const result = await request;
  if (result.error) return toast.error(shownMessage(result.message));
  toast.success(typeof success === 'string' ? success : success(result.data));
  leave(() => goOn(result.data));
}

/** Saves the form as a draft. If the form was opened from a draft, that draft is replaced. */
export async function saveDraft(draft: Partial<PrebookingPayload>, leave: Leave): Promise<void> {
  const result = await (draft.draft_id ? updatePrebookingDraft : savePrebookingDraft)(draft);
  if (result.error) return toast.error(shownMessage(result.message));
  toast.success(successText(serverMessage(result.data)));
  leave(goBack);
}
