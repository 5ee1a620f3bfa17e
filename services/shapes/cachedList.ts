import { getReachabilityUrl } from '@/core/http/endpoints';
import { type LocalDataState } from '@/core/store/localData';
import { store } from '@/core/store/store';
import { isNetworkAvailable } from '@/platform/reachability';
import { FetchType } from '@/services/fetchType';
import { type ServiceResult } from '@/services/serviceResult';

const cachedAnswers = new WeakSet<object>();

/** Tells whether a result comes from the device's cache. Such a result must not be stored there again. */
export const isFromCache = (result: object) => cachedAnswers.has(result);

/** Marks a result as coming from the device's cache. The result is empty if the list hasn't been cached yet. */
export function asFromCache<Answer extends object>(answer: Answer): Answer {
  cachedAnswers.add(answer);
  return answer;
}

/** Tells whether a list is empty only because the app is offline and the device hasn't cached it yet. */
export const isEmptyCache = (result: ServiceResult<unknown[]>) =>
  isFromCache(result) && !result.error && !result.data?.length;

/**
 * Tells whether the device has reported that the network is available. Unlike `isNetworkAvailable`, this doesn't check
 * the network, and is false from the start of the app until the first report.
 */
export const isInternetKnown = () => store.getState().app.isInternetAvailable;

type CachedList<Args extends unknown[], Item, Response> = {
  load: (...args: Args) => Promise<ServiceResult<Item[], string, Response>>;
  cached: (lists: LocalDataState, args: NoInfer<Args>) => Item[] | undefined;
  /**
   * Returns false if the list is switched off, or if the user's role may not see it. The list is then empty, even if
   * the cache contains choices.
   */
  isOpen?: () => boolean;
  isOnline?: () => boolean | Promise<boolean | null | undefined>;
};

/**
 * Creates a function that loads a list of choices or, while offline, reads the list from the device's cache. It never
 * writes to the cache, which only the prefetch fills. The created function takes the list's own arguments first and the
 * `FetchType` in a second call: `fetchModelList({ manufactureCode })(FetchType.OFFLINE)`.
 */
export function cachedList<Args extends unknown[], Item, Response>({
  load,
  cached,
  isOpen = () => true,
  isOnline = () => isNetworkAvailable(getReachabilityUrl),
}: CachedList<Args, Item, Response>) {
  return (...args: Args) =>
    async (fetchType?: FetchType): Promise<ServiceResult<Item[], string, Response>> => {
      if (!isOpen()) return { error: false, data: [] };
      const isReachable = await isOnline();
      const items = cached(store.getState().localData, args) ?? [];
      if (isReachable && !(fetchType === FetchType.OFFLINE && items.length > 0)) return load(...args);
      return asFromCache({ error: false, data: items, response: null } as const);
    };
}
