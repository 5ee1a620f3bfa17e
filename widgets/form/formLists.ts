import { toast } from '@/core/screen/toast';
import { t } from '@/i18n/i18n';
import { type LoadableResource, createResource } from '@/widgets/resource/resource';
import { type Load, type ReportError, untilLoaded } from './options';

/** What a form can't do without besides what is typed. */
export type FormLists = LoadableResource<void>;

/** Asks for what hangs on a choice, and counts it among the form's lists from then on. */
export type Renew = (load: Load) => Promise<void>;

/** Answers why it has failed, if only with a blank, also to whoever asks while it is under way. */
function withReason(load: Load): () => Promise<string | undefined> {
  let reason = '';
  const loadOnce = untilLoaded([
    () => {
      reason = '';
      return load(said => {
        toast.leaveToPage(said);
        reason ||= said;
      });
    },
  ]);
  return async () => ((await loadOnce()) ? undefined : reason);
}

/**
 * The lists of a form as one resource; its page asks for it and says when one is missing. Asked again, it asks for
 * those only that are missing still. `fillIn` takes over what follows from them, as often as one of them was asked for:
 * it leaves what was entered meanwhile.
 */
export function createFormLists(loads: Load[], fillIn = () => {}) {
  const loadLists = untilLoaded(loads);
  async function open(reportError: ReportError) {
    const isComplete = await loadLists(reportError);
    fillIn();
    return isComplete;
  }
  const wanted = new Map([[open, withReason(open)]]);
  async function read() {
    const faults = await Promise.all([...wanted.values()].map(loadOne => loadOne()));
    return faults.every(fault => fault === undefined)
      ? ({ error: false, data: true } as const)
      : ({ error: true, message: faults.find(Boolean) ?? t('common.errors.somethingWrong') } as const);
  }
  const lists = createResource(read);
  return {
    ...lists,

    /**
     * Asks for what hangs on a choice, such as a vehicle's price: after each choice anew. It counts among the lists from
     * then on. An answer that comes too late for the choice has worked.
     */
    renew(loadOfChoice: Load) {
      wanted.set(loadOfChoice, withReason(loadOfChoice));
      return lists.load();
    },
  };
}
