import { toast } from '@/core/screen/toast';
import { t } from '@/i18n/i18n';
import { type LoadableResource, createResource } from '@/widgets/resource/resource';
import { type Load, type ReportError, untilLoaded } from './options';

/** The data that a form has to load, such as the lists of its drop-downs. */
export type FormLists = LoadableResource<void>;

/**
 * Loads data that depends on a choice, such as a vehicle's price. This is the type of `renew` in the result of
 * `createFormLists`.
 */
export type Renew = (load: Load) => Promise<void>;

/**
 * Wraps a `Load` function, so that it returns why the data couldn't be loaded, or undefined if it was loaded. After a
 * failure without a reported reason, returns an empty text. Once the data is loading or loaded, further calls don't
 * request it again.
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
     * Loads data that depends on a choice, such as a vehicle's price. Call it after each choice. From then on, the
     * form's page treats the data like its lists: it shows a notice if the data is missing, and lets the user try
     * again. If the choice changes while the data is loading, `loadOfChoice` must return true. Otherwise the notice
     * would appear for data that is no longer needed.
     */
    renew(loadOfChoice: Load) {
      wanted.set(loadOfChoice, withReason(loadOfChoice));
      return lists.load();
    },
  };
}
