import { reachableAddress } from '@/core/http/endpoints';
import { type LocalDataState } from '@/core/store/localData';
import { store } from '@/core/store/store';
import { isNetworkAvailable } from '@/platform/reachability';
import { FetchType } from '@/services/fetchType';
import { type ServiceResult } from '@/services/serviceResult';

const cachedAnswers = new WeakSet<object>();

/** Whether the device's cache gave an answer. Such an answer must not be written back. */
export const isFromCache = (result: object) => cachedAnswers.has(result);

/** Marks an answer that the device gives itself. Without network it may hold nothing. */
export function asFromCache<Answer extends object>(answer: Answer): Answer {
  cachedAnswers.add(answer);
  return answer;
}

/** Whether a list is empty only for want of network: the device holds nothing of it yet. */
export const isEmptyCache = (result: ServiceResult<unknown[]>) =>
  isFromCache(result) && !result.error && !result.data?.length;

/** The other test of the network: false from the start of the app until the device first reports it. */
export const isInternetKnown = () => store.getState().app.isInternetAvailable;

type CachedList<Args extends unknown[], Item, Response> = {
  load: (...args: Args) => Promise<ServiceResult<Item[], string, Response>>;
  cached: (lists: LocalDataState, args: NoInfer<Args>) => Item[] | undefined;
  /** A list that is closed, by a switch or to the user's role, is empty, whatever the cache holds. */
  isOpen?: () => boolean;
  isOnline?: () => boolean | Promise<boolean | null | undefined>;
};

/**
 * A master list that answers without network, too. It only reads the cache, which the prefetch alone fills.
 * It takes its own arguments first and the `FetchType` in a second call.
 */
export function cachedList<Args extends unknown[], Item, Response>({
  load,
  cached,
  isOpen = () => true,
  isOnline = () => isNetworkAvailable(reachableAddress),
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
