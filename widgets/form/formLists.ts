import { toast } from '@/core/screen/toast';
import { t } from '@/i18n/i18n';
import { type LoadableResource, createResource } from '@/widgets/resource/resource';
import { type Load, type ReportError, untilLoaded } from './options';

/** The data that a form has to load, such as the lists of its drop-downs. */
export type FormLists = LoadableResource<void>;

/**
 * Loads data that depends on a choice, such as a vehicle's price. From then on, the data counts among the form's lists.
 */
export type Renew = (load: Load) => Promise<void>;

/**
 * Wraps a function that loads something, so that it returns why it failed, or undefined if it worked. A failure without
 * a reason returns an empty text. Calls while it is already loading get the same result.
 */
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
 * Combines the lists that a form has to load into one resource. The form's page loads this resource and shows a notice
 * when a list is missing. Another attempt requests only the missing lists. `fillIn` runs after each attempt and fills
 * in fields whose values follow from the lists; it must keep what the user has entered meanwhile.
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
     * Loads data that depends on a choice, such as a vehicle's price. Call it after each choice. The data counts among
     * the form's lists from then on. If the choice has changed while the data was loading, `loadOfChoice` must report
     * success.
     */
    renew(loadOfChoice: Load) {
      wanted.set(loadOfChoice, withReason(loadOfChoice));
      return lists.load();
    },
  };
}
