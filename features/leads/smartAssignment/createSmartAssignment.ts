import { currentOutletId } from '@/core/people/people';
import { createScreenStore, takeOver } from '@/core/screen/screenStore';
import { toast } from '@/core/screen/toast';
import { type ServerMessage, type ServiceResult, shownMessage } from '@/services/serviceResult';
import {
  activateSmartLeadDistributionRule,
  fetchSmartLeadAllocationConfig,
  postSmartLeadAllocationConfig,
  resetSmartLeadAllocationConfig,
  type SmartLeadAllocationConfig,
} from '@/services/zep/smartAllocation';
import { submission } from '@/widgets/form/submission';
import { createReading } from '@/widgets/reading/reading';
import { editsOver, isChanged, moved, type Rules, rulesOf, saveRecord } from './rules';

type SmartAssignmentState = Rules & {
  /** As loaded last: what the edits are compared with. */
  stored?: SmartLeadAllocationConfig;
  isResetDialogVisible: boolean;
};

export type SmartAssignment = ReturnType<typeof createSmartAssignment>;

/** The rules by which the back end gives an outlet's leads to its people. */
export function createSmartAssignment() {
  const { change, ...state } = createScreenStore<SmartAssignmentState, Partial<SmartAssignmentState>>(
    takeOver,
    {
      ...rulesOf({}),
      isResetDialogVisible: false,
    },
  );
  const { read } = state;

  const loaded = createReading(() => fetchSmartLeadAllocationConfig(currentOutletId()), {
    take(stored) {
      // Renewed after a save, it leaves what was changed since.
      const isRenewed = loaded.read().data !== undefined;
      if (!isRenewed || !isChanged(read(), read().stored)) change({ ...rulesOf(stored), stored });
    },
  });

  /** Answers whether it worked, and says what the service says. */
  async function send(request: Promise<ServiceResult<unknown, ServerMessage>>) {
    const { error, message } = await request;
    if (error) toast.error(shownMessage(message));
    else if (message?.length) toast.success(shownMessage(message));
    return !error;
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
      if (await send(activateSmartLeadDistributionRule(record))) {
        change({ activeDistributionRuleId: activeRuleId });
      }
    }),

    handleSave: submission(async () => {
      const { stored } = read();
      if (!stored) return;
      const present = await fetchSmartLeadAllocationConfig(currentOutletId());
      if (present.error) return toast.error(shownMessage(present.message));
      const rules = rulesOf(editsOver(rulesOf(present.data ?? stored), rulesOf(stored), read()));
      if (!(await send(postSmartLeadAllocationConfig(saveRecord(stored.outletId, rules))))) return;
      change({ ...rules, stored: { ...stored, ...rules } });
      void loaded.askAgain();
    }),

    handleReset: () => change({ isResetDialogVisible: true }),
    closeReset: () => change({ isResetDialogVisible: false }),
    confirmReset: submission(async () => {
      change({ isResetDialogVisible: false });
      if (!(await send(resetSmartLeadAllocationConfig(currentOutletId())))) return;
      loaded.clear();
      void loaded.ask();
    }),
  };
}
