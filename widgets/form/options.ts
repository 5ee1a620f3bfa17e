import { type OptionItem } from '@/core/values/selection';
import { type ServiceResult } from '@/services/serviceResult';
import { isEmptyCache } from '@/services/shapes/cachedList';

/**
 * Loads the options of a drop-down and passes them to `fill`. Returns false if they couldn't be loaded, or only in
 * part. The form's page then shows that, with the reason passed to `reportError`. After a failure, the drop-down is
 * empty. If the options depend on a choice that has changed meanwhile, `isWanted` must return false: the result is then
 * ignored.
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

/** Receives the reason why data is missing, so that the form's page can show it. */
export type ReportError = (reason: string) => void;

/** Loads something, and returns whether that has worked. */
export type Load = (reportError: ReportError) => Promise<boolean>;

/**
 * Returns a function that calls all of `loads` and tells whether all have worked. Called again, it repeats only those
 * that have failed.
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
