import { createScreenStore, mergeState, type ReadonlyStore } from '@/core/screen/screenStore';
import { toast } from '@/core/screen/toast';
import { store } from '@/core/store/store';
import { formatError, type ServerMessage, type ServiceResult, shownMessage } from '@/services/serviceResult';

export type ResourceState<Data> = {
  /** What was answered last. After a failure it is what it was before. */
  data?: Data;
  isLoading: boolean;
  /** Why what was asked last can't be had. */
  failure?: string;
};

/** Whether there is something to show: an answer, or why there is none. */
export const isAnswered = ({ data, failure }: ResourceState<unknown>) =>
  data !== undefined || failure !== undefined;

/** What a page shows of a resource, and how it asks for it anew. */
export type Resource<Data = unknown> = ReadonlyStore<ResourceState<Data>> & {
  reload: () => Promise<void>;
  toastError: () => Promise<void>;
  requireData: () => Promise<Data | undefined>;
};

/** A resource whose page says what is asked. */
export type LoadableResource<Question, Data = unknown> = Resource<Data> & {
  load: (question: Question) => Promise<void>;
  clear: () => void;
};

type Manners<Data> = {
  /** Gets each answer that still counts, before it shows. */
  take?: (data: Data) => void;
  /** No page says what is missing. */
  isUnseen?: boolean;
};

/** Another message of the same text stays. */
const idOfFailure = (failure: string) => `missing: ${failure}`;

const currentOutlet = () => store.getState().auth.currentOutlet?._id;

/**
 * What a page asks for and shows, or can't do without. Only the newest answer counts. Asked the same again, it keeps
 * what shows until there is something new; another question, or another outlet, takes that away. The page says what is
 * missing.
 */
export function createResource<Data, Question = void>(
  read: (question: Question) => Promise<ServiceResult<Data, ServerMessage>>,
  { take, isUnseen = false }: Manners<Data> = {},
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
      // What can't be taken over is a failure, too: the page would wait for ever.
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
    if (isUnseen) sayFailure();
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
    /** The same as `load`, for test tools outside this repository that call it by this name. */
    ask: load,
    reload,

    /** For whoever is further down the page, where its notice is out of sight. */
    async toastError() {
      await untilAnswered();
      sayFailure();
    },

    /**
     * For what can't go on without it: waits for the answer, asks once more after a failure, and gives it, or nothing and
     * says why.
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
      asked = undefined; // what is on its way comes too late
      change(nothing);
    },
  };
}
