import { toast } from '@/core/screen/toast';
import { savedRecords } from '@/features/targets/savedTargets';
import { fetchTarget, type TargetRecord } from '@/services/zep/targets';
import { generatePayloadForViewTarget } from './targetPayload';

/** What is saved for a month, or why it can't be had, which the user is told. */
export async function getSavedTargetData(
  wanted: Parameters<typeof generatePayloadForViewTarget>[0],
): Promise<{ saved?: TargetRecord[]; failure?: string }> {
  const result = await fetchTarget(generatePayloadForViewTarget(wanted));
  if (!result.error) return { saved: savedRecords(result.data) };
  toast.error(result.message);
  return { failure: result.message };
}
