import { toast } from '@/core/screen/toast';
import { type OptionItem } from '@/core/values/selection';
import { type ServiceResult } from '@/services/serviceResult';

/**
 * The options of a drop-down. They count only while `isWanted` says so: the list that hangs on a choice is given up when
 * that choice has changed. A failure says why, and leaves nothing to choose.
 */
export async function loadOptions<Item extends OptionItem>(
  request: Promise<ServiceResult<Item[]>>,
  isWanted: () => boolean,
  fill: (options: Item[]) => void,
): Promise<void> {
  const result = await request;
  if (!isWanted()) return;
  if (result.error) toast.error(result.message);
  fill(result.error ? [] : (result.data ?? []));
}
