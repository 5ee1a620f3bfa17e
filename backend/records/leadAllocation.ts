import { type SequenceOwner } from '@/services/zep/allocation';
import { type SmartLeadAllocationConfig } from '@/services/zep/smartAllocation';
import { ownerOf } from './leads';
import { outlets, type Person } from './people';

type Rules = Required<Omit<SmartLeadAllocationConfig, 'outletId'>>;

/** The rules by which an outlet assigns new leads to its employees */
export type Allocation = Rules & {
  owners: SequenceOwner[];
  assignToTL: number;
  assignToSM: number;
  /**
   * If the owner of a new lead hasn't contacted the customer after this many minutes, the lead goes to somebody else.
   */
  reassignAfter: number;
};

export const createRules = (): Rules => ({
  filterRules: [
    {
      ruleId: 'present',
      ruleName: 'Only Who Is Available',
      description: 'Skips people who are marked as not available',
      enabled: true,
      priority: 1,
    },
    {
      ruleId: 'overdue',
      ruleName: 'No Overdue Follow-Ups',
      description: 'Skips people with many overdue follow-ups',
      enabled: false,
      priority: 2,
    },
    {
      ruleId: 'open-leads',
      ruleName: 'Open Enquiry Limit',
      description: 'Skips people with more than 50 open enquiries',
      enabled: true,
      priority: 3,
    },
  ],
  distributionRules: [
    {
      ruleId: 'turns',
      ruleName: 'Round Robin',
      description: 'Everyone takes an equal turn',
      allocationPercentages: null,
      tierLabels: null,
    },
    {
      ruleId: 'performance',
      ruleName: 'By Performance',
      description: 'Top performers receive more leads',
      allocationPercentages: { top: 50, middle: 30, low: 20 },
      tierLabels: { top: 'Top', middle: 'Middle', low: 'Developing' },
    },
    {
      ruleId: 'experience',
      ruleName: 'By Experience',
      description: 'Those who have been here longer receive more leads',
      allocationPercentages: { senior: 3, junior: 1 },
      tierLabels: { senior: 'Senior', junior: 'Junior' },
    },
  ],
  activeDistributionRuleId: 'turns',
});

export const inSequence = (outlet: string, person: Person): SequenceOwner => ({
  ...ownerOf(outlet, person),
  skip: 0,
  designationCode: person.designation,
});

export const createAllocations = (people: Person[]): Record<string, Allocation> =>
  Object.fromEntries(
    outlets.map(({ code }) => [
      code,
      {
        owners: people
          .filter(person => person.designation === 'SE' && person.outlets.includes(code))
          .map(person => inSequence(code, person)),
        assignToTL: 0,
        assignToSM: 0,
        reassignAfter: 90,
        ...createRules(),
      },
    ]),
  );
