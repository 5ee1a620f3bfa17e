import { fieldReducer, typeAndValue } from '@/core/screen/fieldReducer';
import { createScreenStore } from '@/core/screen/screenStore';
import { toast } from '@/core/screen/toast';
import { Config } from '@/core/settings/config';
import { store } from '@/core/store/store';
import { type OptionItem, type SelectionValue, selectFromTheList } from '@/core/values/selection';
import { refusalOfSeveral } from '@/features/leads/allowedActions';
import { readEnquiry } from '@/features/leads/changeEnquiry';
import { fetchReasonForRequestToLostList } from '@/services/recordStore';
import { successText } from '@/services/serviceResult';
import { type EnquiryRecord } from '@/services/zep/enquiryRecord';
import { noNextFollowup } from '@/services/zep/followupPayloads';
import { postBulkRequestToLost } from '@/services/zep/followups';
import { createFormLists } from '@/widgets/form/formLists';
import { loadOptions } from '@/widgets/form/options';
import { passes } from '@/widgets/form/passes';
import { submission } from '@/widgets/form/submission';

type ReplicatedLeadsData = {
  /** Ids of the ticked leads, in the order in which they were ticked */
  ids: string[];
  isDialogVisible: boolean;
  /** Reasons for losing a lead. Undefined while the list is loading */
  reasonForRequestToLostList: OptionItem[] | undefined;
  selectedReason: SelectionValue | null;
  remarks: string;
};

const nothingSaid = { isDialogVisible: false, selectedReason: null, remarks: '' };

const reducer = fieldReducer<ReplicatedLeadsData>()({
  TICK(next, id: string) {
    next.ids = next.ids.includes(id) ? next.ids.filter(other => other !== id) : [...next.ids, id];
  },
  CLOSE: next => Object.assign(next, nothingSaid),
});

/**
 * Returns the ticked leads for which the user can still request to mark them as lost. Leaves out leads that already
 * have such a request, for example after a lost response. If a lead can't be loaded, or was sold or lost in the
 * meantime, shows the reason and returns undefined.
 */
async function fetchRequestable(ids: string[]): Promise<string[] | undefined> {
  const requestable: EnquiryRecord[] = [];
  for (const result of await Promise.all(ids.map(readEnquiry))) {
    if (result.error) return void toast.error(result.message);
    if (result.data.status !== Config.REQ_LOST_ID) requestable.push(result.data);
  }
  const refusal = refusalOfSeveral('REQUEST_TO_LOST_SIMPLIFIED', requestable);
  return refusal ? void toast.error(refusal) : requestable.map(lead => lead._id);
}

/** Creates the form that asks to mark superfluous leads of a customer as lost. */
export function createReplicatedLeads(onRequested: () => void) {
  const data = createScreenStore(reducer, {
    ids: [],
    reasonForRequestToLostList: undefined,
    ...nothingSaid,
  });
  const { read, change } = data;

  /** Returns the ticked leads that are still listed. The page may have been opened for another customer since. */
  const tickedLeads = () => {
    const listed = new Set(store.getState().app.replicatedLeadDetails.map(lead => lead._id));
    return read().ids.filter(id => listed.has(id));
  };

  const lists = createFormLists([
    reportError =>
      loadOptions(reportError, fetchReasonForRequestToLostList(Config.REQ_LOST_ID), reasons => {
        change({ type: 'REASON_FOR_REQUEST_TO_LOST_LIST', value: reasons });
        change({
          type: 'SELECTED_REASON',
          value: selectFromTheList(reasons, Config.REQ_LOST_ENQ_ALREADY_AVAILABLE_ID),
        });
      }),
  ]);

  return {
    data,
    onChange: typeAndValue(change),
    lists,

    onRequestToLostClick() {
      if (!passes([[tickedLeads().length === 0, 'replicatedLeads.errors.selectAtleastOneEnquiry']])) return;
      change({ type: 'IS_DIALOG_VISIBLE', value: true });
      void lists.requireData();
    },

    handleSubmit: submission(async () => {
      change({ type: 'IS_DIALOG_VISIBLE', value: false });
      const { selectedReason, remarks } = read();
      const [reason] = selectedReason?.selectedList ?? [];
      const ids = tickedLeads();
      const mayGo = passes([
        [ids.length === 0, 'replicatedLeads.errors.selectAtleastOneEnquiry'],
        [!reason, 'replicatedLeads.errors.reasonShouldNotBeEmpty'],
      ]);
      if (!mayGo || !reason) return;
      const requestable = await fetchRequestable(ids);
      if (!requestable) return;
      const result =
        requestable.length > 0 &&
        (await postBulkRequestToLost({
          ids: requestable,
          status: Config.REQ_LOST_ID,
          comments: remarks,
          email_reminder: 0,
          ...noNextFollowup,
          auto: 0,
          status_reason: reason.value,
          status_reason_id: reason._id,
          delete_event_data: 1,
        }));
      if (result && result.error) return toast.error(result.message);
      toast.success(result ? result.message : successText(undefined));
      change({ type: 'CLOSE' });
      onRequested();
    }),
  };
}

export type ReplicatedLeads = ReturnType<typeof createReplicatedLeads>;
