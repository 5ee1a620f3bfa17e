import { createScreenStore, mergeState, type ReadonlyStore } from '@/core/screen/screenStore';
import { toast } from '@/core/screen/toast';
import { store } from '@/core/store/store';
import { formatError, type ServerMessage, type ServiceResult, shownMessage } from '@/services/serviceResult';

export type ResourceState<Data> = {
  /** The data that was loaded last. A failed reload leaves it unchanged. */
  data?: Data;
  isLoading: boolean;
  /** Why the latest request failed. */
  failure?: string;
};

/** Tells whether there is something to show: data, or the reason why the data couldn't be loaded. */
export const isAnswered = ({ data, failure }: ResourceState<unknown>) =>
  data !== undefined || failure !== undefined;

/** Data that a page shows and can load again. */
export type Resource<Data = unknown> = ReadonlyStore<ResourceState<Data>> & {
  reload: () => Promise<void>;
  toastError: () => Promise<void>;
  requireData: () => Promise<Data | undefined>;
};

/** A resource that needs a parameter to load its data (`question`), such as the id of a record. */
export type LoadableResource<Question, Data = unknown> = Resource<Data> & {
  load: (question: Question) => Promise<void>;
  clear: () => void;
};

type Manners<Data> = {
  /** Called with each response that isn't outdated, before the data is shown. */
  take?: (data: Data) => void;
  /** Whether failures appear as toasts, because no page shows them. */
  failsInToast?: boolean;
};

/**
 * Returns the id of the toast that shows a resource's failure. Normally, a toast's text is also its id. This toast has
 * an id of its own, so that dismissing it doesn't dismiss another toast with the same text.
 */
const idOfFailure = (failure: string) => `missing: ${failure}`;

const currentOutlet = () => store.getState().auth.currentOutlet?._id;

/**
 * Creates a resource: data that a page loads and shows, or that an action needs. Only the latest request counts. When
 * the same data is loaded again, the old data stays until the new data arrives. For a different `question` or outlet,
 * the old data is cleared first. The page must show failures, for example with `ResourceView`.
 */
export function createResource<Data, Question = void>(
  read: (question: Question) => Promise<ServiceResult<Data, ServerMessage>>,
  { take, failsInToast = false }: Manners<Data> = {},
) {
  const nothing: ResourceState<Data> = { data: undefined, isLoading: false, failure: undefined };
  const { change, ...state } = createScreenStore(mergeState<ResourceState<Data>>, nothing);
  let asked: { question: Question; outlet?: string } | undefined;
  let newest = Promise.resolve();

  function load(question: Question): Promise<void> {
    const own = { question, outlet: currentOutlet() };
    const isSame = JSON.stringify(own) === JSON.stringify(asked);
    asked = own;
    const { failure } = state.read();
    if (failure !== undefined) toast.dismiss(idOfFailure(failure));
    change(isSame ? { isLoading: true } : { ...nothing, isLoading: true });
    newest = read(question)
      .then(result => {
        if (asked !== own) return undefined;
        const isOfThisOutlet = currentOutlet() === own.outlet;
        return isOfThisOutlet ? show(result) : load(question);
      })
      // An error while processing the response is a failure, too. Otherwise the page would wait for ever.
      .catch((error: unknown) =>
        asked === own ? show({ error: true, message: formatError(error) }) : undefined,
      );
    return newest;
  }

  function show(result: ServiceResult<Data, ServerMessage>) {
    if (!result.error && result.data !== undefined) {
      take?.(result.data);
      return change({ data: result.data, isLoading: false, failure: undefined });
    }
    const isCancelled = !result.error && !result.response;
    if (isCancelled) return change({ isLoading: false });
    const failure = shownMessage(result.error ? result.message : undefined);
    toast.leaveToPage(failure);
    change({ isLoading: false, failure });
    if (failsInToast) sayFailure();
  }

  function sayFailure() {
    const { failure } = state.read();
    if (failure !== undefined) toast.error(failure, { id: idOfFailure(failure) });
  }

  async function untilAnswered() {
    for (let awaited; awaited !== newest;) {
      awaited = newest;
      await awaited;
    }
  }

  const reload = async () => asked && load(asked.question);

  return {
    ...state,
    load,
    reload,

    /** Shows the failure as a toast, for users who have scrolled the page's notice out of sight. */
    async toastError() {
      await untilAnswered();
      sayFailure();
    },

    /**
     * Returns the data for an action that needs it. Waits for the response, and tries once more after a failure. If the
     * data still can't be loaded, shows the reason and returns undefined.
     */
    async requireData(): Promise<Data | undefined> {
      await untilAnswered();
      if (state.read().failure !== undefined) {
        void reload();
        await untilAnswered();
      }
      const { data, failure } = state.read();
      sayFailure();
      return failure === undefined ? data : undefined;
    },

    clear() {
      asked = undefined; // ignore the response of a running request
      change(nothing);
    },
  };
}
