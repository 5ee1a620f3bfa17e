import { memberOf } from '@/core/values/outsideValues';
import {
  asFlag,
  asId,
  asListOf,
  asNumber,
  asRecord,
  asTable,
  asText,
  asTextOrBlank,
  orElse,
  orEmpty,
  orNull,
  type Read,
  type Reader,
} from '@/core/values/readers';
import { type ServerMessage, serverMessage } from '@/services/serviceResult';
import { get, given, pathPiece, write } from '@/services/shapes/requests';
import { bodyData, inData, mustBeRead, passThrough, quiet, saying } from '@/services/shapes/zepShapes';

// The rules by which the back end assigns leads to the sales executives of an outlet

const ruleTexts = { ruleName: asText, description: asText };

/** A rule that excludes sales executives from getting leads. The rule with the smallest priority applies first. */
const asFilterRule = asRecord(
  { ruleId: asId, enabled: orElse(mustBeRead(asFlag), false), priority: orElse(mustBeRead(asNumber), 0) },
  ruleTexts,
);
export type FilterRule = Read<typeof asFilterRule>;

const asRuleWithShares = asRecord(
  { ruleId: asId },
  { ...ruleTexts, allocationPercentages: orNull(asTable(asNumber)), tierLabels: orNull(asTable(asText)) },
);
/**
 * A rule that distributes the leads among the executives who aren't excluded, for example in equal turns or with a
 * share for each tier. Only one such rule is active.
 */
export type DistributionRule = Read<typeof asRuleWithShares>;

/**
 * Reads a distribution rule. `allocationPercentages` is null if the rule has no percentages at all, and undefined if
 * they just haven't been set yet.
 */
const asDistributionRule: Reader<DistributionRule> = value => {
  const rule = asRuleWithShares(value);
  const knowsNone = memberOf(value, 'allocationPercentages') === null;
  return rule && knowsNone ? { ...rule, allocationPercentages: null } : rule;
};

const asConfig = asRecord(
  {
    outletId: asTextOrBlank,
    filterRules: asListOf(asFilterRule),
    distributionRules: asListOf(asDistributionRule),
  },
  { activeDistributionRuleId: asText },
);
export type SmartLeadAllocationConfig = Read<typeof asConfig>;

/** Reads the message from the response's `data`, where some responses of this service have it. */
const innerMessage = (body: unknown): ServerMessage => serverMessage(memberOf(body, 'data'));

export const fetchSmartLeadAllocationRules = quiet(get('ZEP_ENQUIRIES', 'LEAD_ALLOCATION_RULES'), bodyData);
export const fetchSmartLeadAllocationConfig = passThrough(
  get('ZEP_ENQUIRIES', 'LEAD_ALLOCATION_CONFIG', (outletId: string) => `${pathPiece(outletId)}/sm-view`),
  inData(orEmpty(asConfig)),
);
export const resetSmartLeadAllocationConfig = saying(
  passThrough(
    write(
      'ZEP_ENQUIRIES',
      'LEAD_ALLOCATION_CONFIG',
      (_outletId: string) => undefined,
      outletId => `${pathPiece(outletId)}/reset`,
    ),
    bodyData,
    body => serverMessage(body) ?? innerMessage(body),
  ),
  body => innerMessage(body) ?? serverMessage(body),
);
export const activateSmartLeadDistributionRule = saying(
  passThrough(
    write(
      'ZEP_ENQUIRIES',
      'LEAD_ALLOCATION_CONFIG',
      given<{ outletId: string; activeRuleId: string }>,
      () => 'activate-rule',
    ),
    bodyData,
  ),
  serverMessage,
);
export const postSmartLeadAllocationConfig = saying(
  passThrough(
    write('ZEP_ENQUIRIES', 'LEAD_ALLOCATION_CONFIG', given<SmartLeadAllocationConfig>, () => 'save'),
    bodyData,
  ),
  serverMessage,
);
