/*
 * Holds the rules as the user is editing them, next to the rules as last loaded or saved, and
 * sends the changes to the back end. Whether there are edits is worked out by comparing the two,
 * and also by comparing with rules that were sent without a response. Saving fetches the stored
 * rules first, applies the edits to them, sends the result and reloads. Activating a distribution
 * rule and resetting are requests of their own, and both reload if the response is an error.
 */
import { createUnansweredRequests } from '@/core/http/unansweredRequests';
import { currentOutletId } from '@/core/people/people';
import { createScreenStore, mergeState } from '@/core/screen/screenStore';
import { toast } from '@/core/screen/toast';
import { type ServerMessage, type ServiceResult, shownMessage } from '@/services/serviceResult';
import {
  activateSmartLeadDistributionRule,
  fetchSmartLeadAllocationConfig,
  postSmartLeadAllocationConfig,
  resetSmartLeadAllocationConfig,
} from '@/services/zep/smartAllocation';
import { submission } from '@/widgets/form/submission';
import { createResource } from '@/widgets/resource/resource';
import { editsOver, isChanged, moved, type Rules, rulesOf, saveRecord } from './rules';

type SmartAssignmentState = Rules & {
  /** The rules as they were last loaded or saved */
  saved: Rules;
  isResetDialogVisible: boolean;
};

export type SmartAssignment = ReturnType<typeof createSmartAssignment>;

/** Creates the form for the rules by which the back end assigns an outlet's leads to its people. */
export function createSmartAssignment() {
  // `change` is kept out of `state`, which is spread into the returned object. Other code can
  // therefore read the form but can change it only through the methods below.
  const { change, ...state } = createScreenStore<SmartAssignmentState, Partial<SmartAssignmentState>>(
    mergeState,
    {
      ...rulesOf({}),
      saved: rulesOf({}),
      isResetDialogVisible: false,
    },
  );
  const { read } = state;

  const unanswered = createUnansweredRequests<Rules>();
  // This is a function because both sources change over time; each comparison needs their present
  // contents.
  const known = () => [read().saved, ...unanswered.read()];
  const hasEdits = () => isChanged(read(), known());

  // Makes `rules` both the edited and the saved version, after which `hasEdits` is false. The
  // unanswered requests are cleared first, so that whoever reacts to the change no longer compares
  // with them.
  function takeSaved(rules: Rules) {
    unanswered.clear();
    change({ ...rules, saved: rules });
  }

  const loaded = createResource(() => fetchSmartLeadAllocationConfig(currentOutletId()), {
    take(stored) {
      // A reload after saving keeps what the user has changed in the meantime.
      const isRenewed = loaded.read().data !== undefined;
      const rules = rulesOf(stored);
      // If the user has switched a filter rule before a reload ends, only the active rule is taken
      // over, and `saved` stays as the basis for finding that edit. At a first load there is
      // nothing to keep, so everything is taken.
      if (isRenewed && hasEdits()) change({ activeDistributionRuleId: rules.activeDistributionRuleId });
      else takeSaved(rules);
    },
  });

  /** Waits for the response and shows its message. */
  async function send(request: Promise<ServiceResult<unknown, ServerMessage>>) {
    // The result is returned even if it is an error, because each caller has to react to a failure
    // in its own way.
    const result = await request;
    if (result.error) toast.error(shownMessage(result.message));
    else if (result.message?.length) toast.success(shownMessage(result.message));
    return result;
  }

  return {
    ...state,
    loaded,
    hasEdits,

    // The form and `saved` share their arrays after `takeSaved`, so an edit must build a new array
    // and a new rule. Changing a rule in place would change `saved` too, and `hasEdits` wouldn't
    // notice the edit.
    toggleFilterRule: (ruleId: string) =>
      change({
        filterRules: read().filterRules.map(rule =>
          rule.ruleId === ruleId ? { ...rule, enabled: !rule.enabled } : rule,
        ),
      }),
    handleMoveUp: (ruleId: string) => change({ filterRules: moved(read().filterRules, ruleId, -1) }),
    handleMoveDown: (ruleId: string) => change({ filterRules: moved(read().filterRules, ruleId, 1) }),

    handleAllocationChange: (ruleId: string, allocationPercentages: Record<string, number>) =>
      change({
        distributionRules: read().distributionRules.map(rule =>
          rule.ruleId === ruleId ? { ...rule, allocationPercentages } : rule,
        ),
      }),

    /** Activates a rule at once. All other changes wait for "Save". */
    handleActivateDistributionRule: submission(async (activeRuleId: string) => {
      if (activeRuleId === read().activeDistributionRuleId) return;
      const record = { outletId: currentOutletId(), activeRuleId };
      const { error } = await send(activateSmartLeadDistributionRule(record));
      if (error) return void loaded.reload(); // The rule may be active despite the error.
      change({ activeDistributionRuleId: activeRuleId });
    }),

    handleSave: submission(async () => {
      const { data: stored } = loaded.read();
      if (!stored) return;
      // Fetches the rules again because a colleague may have saved since they were loaded. If the
      // colleague turned off one rule and the user turned on another, the rules that are sent
      // contain both changes.
      const present = await fetchSmartLeadAllocationConfig(currentOutletId());
      if (present.error) return toast.error(shownMessage(present.message));
      const rules = rulesOf(editsOver(rulesOf(present.data ?? stored), known(), read()));
      const request = () => send(postSmartLeadAllocationConfig(saveRecord(stored.outletId, rules)));
      // Passes on the form's rules, without `saved` and the dialog's flag, for comparison in case
      // no response arrives. After an error the form stays as it is, so the user can save again.
      const result = await unanswered.send(rulesOf(read()), request);
      if (result.error) return;
      // This comes before the reload: without edits left, `take` accepts all that the back end
      // returns.
      takeSaved(rules);
      void loaded.reload();
    }),

    handleReset: () => change({ isResetDialogVisible: true }),
    closeReset: () => change({ isResetDialogVisible: false }),
    confirmReset: submission(async () => {
      change({ isResetDialogVisible: false });
      const { error } = await send(resetSmartLeadAllocationConfig(currentOutletId()));
      if (error) return void loaded.reload(); // The reset may have worked despite the error.
      // Clearing the data first makes `take` treat the next load as the first one. Otherwise
      // unsaved edits would be kept and would hide the default rules.
      loaded.clear();
      void loaded.load();
    }),
  };
}
