import { type Fields, isFields, number, optionalText, text } from '@/backend/http/fields';
import { refuse } from '@/backend/http/refusal';
import { day } from '@/backend/records/days';
import { type Allocation, createRules, inSequence } from '@/backend/records/leadAllocation';
import { isOpen } from '@/backend/records/leadStatuses';
import { type Designation } from '@/backend/records/people';
import { done, success, type ZepCall, type ZepOperations } from '@/backend/services/zep';
import { type SequenceOwner } from '@/services/zep/allocation';

function allocationOf({ records }: ZepCall, outlet: string): Allocation {
  return records.allocations[outlet] ?? refuse(404, `No outlet ${outlet}`);
}

function rowsOf(body: Fields, name: string): Fields[] {
  const rows: unknown = body[name];
  return Array.isArray(rows) ? rows.filter(isFields) : refuse(400, `"${name}" must be a list`);
}

const workload = ({ records }: ZepCall, owner: SequenceOwner) => {
  const own = records.leads.filter(lead => lead.owner_id === owner.owner_id);
  return {
    ...owner,
    lead_assigned_today: own.filter(lead => lead.submitted_on.startsWith(day())).length,
    open_leads: own.filter(lead => isOpen(lead.status)).length,
  };
};

/**
 * Returns the part of the allocation rules that the app shows. When the rules are saved, the app sends only the fields
 * that can be changed, so they are merged into the stored rules.
 */
const shownRules = (outletId: string, allocation: Allocation) => {
  const { filterRules, distributionRules, activeDistributionRuleId } = allocation;
  return { outletId, filterRules, distributionRules, activeDistributionRuleId };
};

const dealership = '/v1/lead-allocation/config/dealership';

export const leadAllocationOperations: ZepOperations = {
  '/v1/leads/get-owner-assignment-sequence': call => {
    const outlet = text(call.body, 'outletId');
    const { owners, assignToTL, assignToSM } = allocationOf(call, outlet);
    const all = (designation: Designation) =>
      call.records.people
        .filter(person => person.designation === designation && person.outlets.includes(outlet))
        .map(person => workload(call, inSequence(outlet, person)));
    return success([
      {
        owners: owners.map((owner, at) => ({
          ...workload(call, owner),
          last_assigned: at === owners.length - 1 ? 1 : 0,
        })),
        assignToTL,
        assignToSM,
        all_tl_list: all('TL'),
        all_sm_list: all('SM'),
      },
    ]);
  },

  '/v1/leads/change-owner-assignment-sequence': call => {
    const { body, records } = call;
    const outlet = text(body, 'outletId');
    const owners = rowsOf(body, 'owners').map(row => {
      const person = records.people.find(one => inSequence(outlet, one).owner_id === text(row, 'owner_id'));
      return person
        ? { ...inSequence(outlet, person), skip: number(row, 'skip') }
        : refuse(400, `Nobody has the owner id ${text(row, 'owner_id')}`);
    });
    Object.assign(allocationOf(call, outlet), {
      owners,
      assignToTL: number(body, 'assignToTL'),
      assignToSM: number(body, 'assignToSM'),
    });
    return done('Sequence saved');
  },

  '/v1/leads/get-auto-assigne-timer-data': call =>
    success({ timer_data: allocationOf(call, call.outlet).reassignAfter }),

  '/v1/leads/save-auto-assigne-timer-data': call => {
    allocationOf(call, call.outlet).reassignAfter = number(call.body, 'timer_data');
    return done('Reassignment time saved');
  },

  'GET /v1/lead-allocation/rules': () => success(Object.values(createRules()).flat()),

  [`GET ${dealership}/:outlet/sm-view`]: call => {
    const outlet = call.params.outlet ?? '';
    return success(shownRules(outlet, allocationOf(call, outlet)));
  },

  [`${dealership}/:outlet/reset`]: call => {
    const outlet = call.params.outlet ?? '';
    Object.assign(allocationOf(call, outlet), createRules());
    return success({ message: "The distributor's rules apply again" });
  },

  [`${dealership}/activate-rule`]: call => {
    const allocation = allocationOf(call, text(call.body, 'outletId'));
    const wanted = text(call.body, 'activeRuleId');
    if (!allocation.distributionRules.some(rule => rule.ruleId === wanted)) refuse(404, `No rule ${wanted}`);
    allocation.activeDistributionRuleId = wanted;
    return done('Rule activated', { data: { activeRuleId: wanted } });
  },

  [`${dealership}/save`]: call => {
    const { body } = call;
    const outlet = text(body, 'outletId');
    const allocation = allocationOf(call, outlet);
    const changed = <Rule extends { ruleId: string }>(rules: Rule[], name: string): Rule[] =>
      rowsOf(body, name).flatMap(row =>
        rules.filter(rule => rule.ruleId === row.ruleId).map(rule => ({ ...rule, ...row })),
      );
    Object.assign(allocation, {
      filterRules: changed(allocation.filterRules, 'filterRules'),
      distributionRules: changed(allocation.distributionRules, 'distributionRules'),
      activeDistributionRuleId: optionalText(body, 'activeDistributionRuleId'),
    });
    return done('Rules saved', { data: shownRules(outlet, allocation) });
  },
};
