import { toast } from '@/core/screen/toast';
import { t } from '@/i18n/i18n';
import { type LoadableResource, createResource } from '@/widgets/resource/resource';
import { type Load, type ReportError, untilLoaded } from './options';

/** The data that a form has to load, such as the lists of its drop-downs. */
export type FormLists = LoadableResource<void>;

/** Loads data that depends on a choice, and counts it among the form's lists from then on. */
export type Renew = (load: Load) => Promise<void>;

/**
 * Wraps a load so that it returns why it failed, or undefined if it worked. A failure without a reason returns an empty
 * text. Calls during a running load get the same result.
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
 * Combines the lists of a form into one resource. The form's page loads it and shows a notice when a list is missing.
 * Loading it again requests only the missing lists. `fillIn` runs after each attempt and fills in what follows from the
 * lists; it must keep what the user has entered meanwhile.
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
     * the form's lists from then on. A load that ends after the choice has changed must report success.
     */
    renew(loadOfChoice: Load) {
      wanted.set(loadOfChoice, withReason(loadOfChoice));
      return lists.load();
    },
  };
}
