import {
  type DistributionRule,
  type FilterRule,
  type SmartLeadAllocationConfig,
} from '@/services/zep/smartAllocation';

/** The rules by which leads are assigned, as the user has arranged them. */
export type Rules = Pick<SmartLeadAllocationConfig, 'filterRules' | 'distributionRules'> & {
  activeDistributionRuleId: string;
};

/** Returns the rules of a configuration, with the filter rules in the order in which they apply. */
export const rulesOf = (config: Partial<SmartLeadAllocationConfig>): Rules => ({
  filterRules: [...(config.filterRules ?? [])].sort((a, b) => a.priority - b.priority),
  distributionRules: config.distributionRules ?? [],
  activeDistributionRuleId: config.activeDistributionRuleId ?? '',
});

/**
 * Moves a rule up or down by one place. A priority belongs to a place in the list, so the two rules swap their
 * priorities.
 */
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

/**
 * Tells whether the rule can divide the leads in a ratio. Null means that it can't; undefined means that no ratio has
 * been set yet.
 */
export const hasRatio = (rule: DistributionRule) => rule.allocationPercentages !== null;

/** Returns the tiers of people among whom a rule divides the leads, each with its label and its share of the leads. */
export const tiersOf = ({ allocationPercentages, tierLabels }: DistributionRule) =>
  Object.entries(tierLabels ?? allocationPercentages ?? {}).map(([key, label]) => ({
    key,
    label: tierLabels ? String(label) : key,
    part: allocationPercentages?.[key] ?? 0,
  }));

const ratioText = (rule: DistributionRule) => JSON.stringify(rule.allocationPercentages ?? null);

const sameRule = <Rule extends { ruleId: string }>(rules: Rule[], { ruleId }: { ruleId: string }) =>
  rules.find(rule => rule.ruleId === ruleId);

/**
 * Finds the user's changes by comparing `rules` with `known`: the rules as they were opened, and all rules that were
 * sent without getting a response. Any of these may be stored now, so whatever differs from at least one of them counts
 * as a change. If the order has changed, all priorities count as changed.
 */
function editsOf(rules: Rules, known: Rules[]) {
  const earlierFilters = (rule: FilterRule) => known.flatMap(one => sameRule(one.filterRules, rule) ?? []);
  return {
    isMoved: rules.filterRules.some(rule =>
      earlierFilters(rule).some(({ priority }) => priority !== rule.priority),
    ),
    isSwitched: (rule: FilterRule) => earlierFilters(rule).some(({ enabled }) => enabled !== rule.enabled),
    isDivided: (rule: DistributionRule) =>
      known
        .flatMap(one => sameRule(one.distributionRules, rule) ?? [])
        .some(earlier => ratioText(earlier) !== ratioText(rule)),
  };
}

/**
 * Tells whether there is something to save. The active distribution rule isn't compared, because it is saved at once.
 */
export function isChanged(rules: Rules, known: Rules[]): boolean {
  const { isMoved, isSwitched, isDivided } = editsOf(rules, known);
  return isMoved || rules.filterRules.some(isSwitched) || rules.distributionRules.some(isDivided);
}

/**
 * Applies the user's changes to `present`, the latest stored rules, which somebody else may have changed. `known`
 * contains the rules before the user's changes, and `rules` contains those after them.
 */
export function editsOver(present: Rules, known: Rules[], rules: Rules): Rules {
  const { isMoved, isSwitched, isDivided } = editsOf(rules, known);
  const filterRules = rules.filterRules.map(rule => {
    const now = sameRule(present.filterRules, rule) ?? rule;
    return {
      ...rule,
      enabled: isSwitched(rule) ? rule.enabled : now.enabled,
      priority: isMoved ? rule.priority : now.priority,
    };
  });
  const distributionRules = rules.distributionRules.map(rule =>
    isDivided(rule) ? rule : (sameRule(present.distributionRules, rule) ?? rule),
  );
  // Rules can't be deleted on this page, so keep stored rules that weren't shown.
  return {
    filterRules: [...filterRules, ...present.filterRules.filter(rule => !sameRule(filterRules, rule))],
    distributionRules: [
      ...distributionRules,
      ...present.distributionRules.filter(rule => !sameRule(distributionRules, rule)),
    ],
    // The active rule is saved as soon as it is chosen, so the stored one is the latest.
    activeDistributionRuleId: present.activeDistributionRuleId || rules.activeDistributionRuleId,
  };
}

/** Returns the request that saves the rules. It contains only what can be changed. */
export const saveRecord = (outletId: string, rules: Rules): SmartLeadAllocationConfig => ({
  outletId,
  filterRules: rules.filterRules.map(({ ruleId, enabled, priority }) => ({ ruleId, enabled, priority })),
  distributionRules: rules.distributionRules.map(({ ruleId, allocationPercentages = null }) => ({
    ruleId,
    allocationPercentages,
  })),
  activeDistributionRuleId: rules.activeDistributionRuleId,
});
