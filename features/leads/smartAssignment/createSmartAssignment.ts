import { currentOutletId } from '@/core/people/people';
import { createScreenStore, mergeState } from '@/core/screen/screenStore';
import { toast } from '@/core/screen/toast';
import {
  mayHaveWorked,
  type ServerMessage,
  type ServiceResult,
  shownMessage,
} from '@/services/serviceResult';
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
  /** As they were loaded last, and as they were sent since without an answer: either may be stored. */
  known: Rules[];
  isResetDialogVisible: boolean;
};

export type SmartAssignment = ReturnType<typeof createSmartAssignment>;

/** The rules by which the back end gives an outlet's leads to its people. */
export function createSmartAssignment() {
  const { change, ...state } = createScreenStore<SmartAssignmentState, Partial<SmartAssignmentState>>(
    mergeState,
    {
      ...rulesOf({}),
      known: [],
      isResetDialogVisible: false,
    },
  );
  const { read } = state;

  const loaded = createResource(() => fetchSmartLeadAllocationConfig(currentOutletId()), {
    take(stored) {
      // Renewed after a save, it leaves what was changed since.
      const isRenewed = loaded.read().data !== undefined;
      const rules = rulesOf(stored);
      const hasEdits = isRenewed && isChanged(read(), read().known);
      const { activeDistributionRuleId } = rules;
      change(hasEdits ? { activeDistributionRuleId } : { ...rules, known: [rules] });
    },
  });

  /** Says what the service says. */
  async function send(request: Promise<ServiceResult<unknown, ServerMessage>>) {
    const result = await request;
    if (result.error) toast.error(shownMessage(result.message));
    else if (result.message?.length) toast.success(shownMessage(result.message));
    return result;
  }

  return {
    ...state,
    loaded,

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

    /** Holds at once. What else was changed here still waits for Save. */
    handleActivateDistributionRule: submission(async (activeRuleId: string) => {
      if (activeRuleId === read().activeDistributionRuleId) return;
      const record = { outletId: currentOutletId(), activeRuleId };
      const { error } = await send(activateSmartLeadDistributionRule(record));
      if (error) return void loaded.reload(); // It may hold all the same.
      change({ activeDistributionRuleId: activeRuleId });
    }),

    handleSave: submission(async () => {
      const { data: stored } = loaded.read();
      if (!stored) return;
      const present = await fetchSmartLeadAllocationConfig(currentOutletId());
      if (present.error) return toast.error(shownMessage(present.message));
      const rules = rulesOf(editsOver(rulesOf(present.data ?? stored), read().known, read()));
      const result = await send(postSmartLeadAllocationConfig(saveRecord(stored.outletId, rules)));
      if (mayHaveWorked(result)) change({ known: [...read().known, rulesOf(read())] });
      if (result.error) return;
      change({ ...rules, known: [rules] });
      void loaded.reload();
    }),

    handleReset: () => change({ isResetDialogVisible: true }),
    closeReset: () => change({ isResetDialogVisible: false }),
    confirmReset: submission(async () => {
      change({ isResetDialogVisible: false });
      const { error } = await send(resetSmartLeadAllocationConfig(currentOutletId()));
      if (error) return void loaded.reload(); // It may have worked all the same.
      loaded.clear();
      void loaded.load();
    }),
  };
}
