import { type ServiceResult } from '@/services/serviceResult';
import { fetchTarget, type TargetRecord } from '@/services/zep/targets';
import { generatePayloadForViewTarget } from './targetPayload';

/** Loads the targets that are saved for a month. */
export async function getSavedTargetData(
  wanted: Parameters<typeof generatePayloadForViewTarget>[0],
): Promise<ServiceResult<TargetRecord[]>> {
  const result = await fetchTarget(generatePayloadForViewTarget(wanted));
  return result.error ? result : { ...result, data: result.data?.data };
}
