import { type ServerMessage, serverMessage, type ZepResponse } from '@/services/serviceResult';
import { get, given, keepingNulls, pathPiece, write } from '@/services/shapes/requests';
import { bodyData, passThrough, quiet, saying } from '@/services/shapes/zepShapes';

// The rules by which the back end gives leads to the executives of an outlet

type Rule = {
  ruleId: string;
  ruleName?: string;
  description?: string;
};

/** Takes executives out; the smallest priority applies first. */
export type FilterRule = Rule & {
  enabled: boolean;
  priority: number;
};

/** Spreads leads among those who are left; one such rule is active. */
export type DistributionRule = Rule & {
  /** Shares by tier; null for a rule that knows none */
  allocationPercentages?: Record<string, number> | null;
  tierLabels?: Record<string, string> | null;
};

export type SmartLeadAllocationConfig = {
  outletId: string;
  filterRules: FilterRule[];
  distributionRules: DistributionRule[];
  activeDistributionRuleId?: string;
};

/** Some of its answers carry their text within `data`. */
type WithInnerMessage = ZepResponse<{ message?: string }>;

export const fetchSmartLeadAllocationRules = quiet(
  get('ZEP_ENQUIRIES', 'LEAD_ALLOCATION_RULES'),
  bodyData<unknown[]>,
);
export const fetchSmartLeadAllocationConfig = passThrough(
  // No shares at all are `null`; none yet are absent.
  keepingNulls(
    get('ZEP_ENQUIRIES', 'LEAD_ALLOCATION_CONFIG', (outletId: string) => `${pathPiece(outletId)}/sm-view`),
  ),
  bodyData<SmartLeadAllocationConfig>,
);
export const resetSmartLeadAllocationConfig = saying(
  passThrough(
    write(
      'ZEP_ENQUIRIES',
      'LEAD_ALLOCATION_CONFIG',
      (_outletId: string) => undefined,
      outletId => `${pathPiece(outletId)}/reset`,
    ),
    (body: WithInnerMessage) => body.data,
    (body): ServerMessage => serverMessage(body) ?? serverMessage(body.data),
  ),
  (body): ServerMessage => serverMessage(body.data) ?? serverMessage(body),
);
export const activateSmartLeadDistributionRule = saying(
  passThrough(
    write(
      'ZEP_ENQUIRIES',
      'LEAD_ALLOCATION_CONFIG',
      given<{ outletId: string; activeRuleId: string }>,
      () => 'activate-rule',
    ),
    bodyData<unknown>,
  ),
  serverMessage,
);
export const postSmartLeadAllocationConfig = saying(
  passThrough(
    write('ZEP_ENQUIRIES', 'LEAD_ALLOCATION_CONFIG', given<SmartLeadAllocationConfig>, () => 'save'),
    bodyData<unknown>,
  ),
  serverMessage,
);
