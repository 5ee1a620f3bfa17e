import {
  type DistributionRule,
  type FilterRule,
  type SmartLeadAllocationConfig,
} from '@/services/zep/smartAllocation';

/** The rules as the user has arranged them. */
export type Rules = Pick<SmartLeadAllocationConfig, 'filterRules' | 'distributionRules'> & {
  activeDistributionRuleId: string;
};

/** Filter rules in the order in which they apply. */
export const rulesOf = (config: Partial<SmartLeadAllocationConfig>): Rules => ({
  filterRules: [...(config.filterRules ?? [])].sort((a, b) => a.priority - b.priority),
  distributionRules: config.distributionRules ?? [],
  activeDistributionRuleId: config.activeDistributionRuleId ?? '',
});

/** Moves a rule by one place. The priorities stay with the places. */
export function moved(rules: FilterRule[], ruleId: string, by: -1 | 1): FilterRule[] {
  const from = rules.findIndex(rule => rule.ruleId === ruleId);
  const rule = rules[from];
  const neighbour = rules[from + by];
  if (!rule || !neighbour) return rules;
  return rules.map(other => {
    if (other === rule) return { ...neighbour, priority: rule.priority };
    return other === neighbour ? { ...rule, priority: neighbour.priority } : other;
  });
}

/** Null means that the rule knows no ratio; absent, that none has been set yet. */
export const hasRatio = (rule: DistributionRule) => rule.allocationPercentages !== null;

/** By tier: its label and its part of the leads. */
export const tiersOf = ({ allocationPercentages, tierLabels }: DistributionRule) =>
  Object.entries(tierLabels ?? allocationPercentages ?? {}).map(([key, label]) => ({
    key,
    label: tierLabels ? String(label) : key,
    part: allocationPercentages?.[key] ?? 0,
  }));

const ratioText = (rule: DistributionRule) => JSON.stringify(rule.allocationPercentages ?? null);

/** Whether there is something to save. Which distribution rule is active is saved at once. */
export function isChanged(rules: Rules, stored: SmartLeadAllocationConfig | undefined): boolean {
  if (!stored) return false;
  const { filterRules, distributionRules } = rulesOf(stored);
  return (
    rules.filterRules.some(rule => {
      const before = filterRules.find(({ ruleId }) => ruleId === rule.ruleId);
      return before && (before.enabled !== rule.enabled || before.priority !== rule.priority);
    }) ||
    rules.distributionRules.some(rule => {
      const before = distributionRules.find(({ ruleId }) => ruleId === rule.ruleId);
      return before && ratioText(before) !== ratioText(rule);
    })
  );
}

const sameRule = <Rule extends { ruleId: string }>(rules: Rule[], { ruleId }: { ruleId: string }) =>
  rules.find(rule => rule.ruleId === ruleId);

/** What was changed since the rules were `opened`, over those that are stored by now. An order holds as a whole. */
export function editsOver(present: Rules, opened: Rules, rules: Rules): Rules {
  const isMoved = rules.filterRules.some(
    rule => rule.priority !== sameRule(opened.filterRules, rule)?.priority,
  );
  const filterRules = rules.filterRules.map(rule => {
    const now = sameRule(present.filterRules, rule) ?? rule;
    const isSwitched = rule.enabled !== sameRule(opened.filterRules, rule)?.enabled;
    return {
      ...rule,
      enabled: isSwitched ? rule.enabled : now.enabled,
      priority: isMoved ? rule.priority : now.priority,
    };
  });
  const distributionRules = rules.distributionRules.map(rule => {
    const before = sameRule(opened.distributionRules, rule);
    const isDivided = !before || ratioText(before) !== ratioText(rule);
    return isDivided ? rule : (sameRule(present.distributionRules, rule) ?? rule);
  });
  // Nobody can take a rule out here: one that wasn't shown stays.
  return {
    filterRules: [...filterRules, ...present.filterRules.filter(rule => !sameRule(filterRules, rule))],
    distributionRules: [
      ...distributionRules,
      ...present.distributionRules.filter(rule => !sameRule(distributionRules, rule)),
    ],
    // Another one holds at once, without being saved here.
    activeDistributionRuleId: present.activeDistributionRuleId || rules.activeDistributionRuleId,
  };
}

/** Only what can be changed goes back. */
export const saveRecord = (outletId: string, rules: Rules): SmartLeadAllocationConfig => ({
  outletId,
  filterRules: rules.filterRules.map(({ ruleId, enabled, priority }) => ({ ruleId, enabled, priority })),
  distributionRules: rules.distributionRules.map(({ ruleId, allocationPercentages = null }) => ({
    ruleId,
    allocationPercentages,
  })),
  activeDistributionRuleId: rules.activeDistributionRuleId,
});
