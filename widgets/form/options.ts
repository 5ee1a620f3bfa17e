import { type OptionItem } from '@/core/values/selection';
import { type ServiceResult } from '@/services/serviceResult';
import { isEmptyCache } from '@/services/shapes/cachedList';

/**
 * The options of a drop-down. They count only while `isWanted` says so: the list that hangs on a choice is given up when
 * that choice has changed. A failure leaves nothing to choose and answers false, as does a list that lacks a part: the
 * form's page says so, with the reason that `say` hands it.
 */
export async function loadOptions<Item extends OptionItem>(
  reportError: ReportError,
  request: Promise<ServiceResult<Item[]> & { isPartMissing?: boolean }>,
  fill: (options: Item[]) => void,
  isWanted = () => true,
): Promise<boolean> {
  const result = await request;
  if (!isWanted()) return true;
  if (result.error) reportError(result.message);
  const options = result.error ? [] : (result.data ?? []);
  fill(options);
  return !result.error && !result.isPartMissing && !isEmptyCache(result);
}

/** Passes on why something is missing, so that the form's page can show it. */
export type ReportError = (reason: string) => void;

/** Loads something, and returns whether that has worked. */
export type Load = (reportError: ReportError) => Promise<boolean>;

/**
 * Returns a function that runs all loads and tells whether all have worked. Called again, it repeats only those that
 * have failed.
 */
export function untilLoaded(loads: Load[]) {
  const underWay = new Map<Load, Promise<boolean>>();
  return async (reportError: ReportError = () => {}): Promise<boolean> => {
    const results = await Promise.all(
      loads.map(load => {
        const answer = underWay.get(load) ?? load(reportError);
        underWay.set(load, answer);
        return answer.then(isThere => {
          if (!isThere) underWay.delete(load);
          return isThere;
        });
      }),
    );
    return results.every(Boolean);
  };
}
