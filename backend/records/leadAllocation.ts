import { ownerOf } from './leads';
import { outlets, type Person } from './people';
import { type SequenceOwner } from '@/services/zep/allocation';
import { type SmartLeadAllocationConfig } from '@/services/zep/smartAllocation';

type Rules = Required<Omit<SmartLeadAllocationConfig, 'outletId'>>;

/** How an outlet hands out new leads. */
export type Allocation = Rules & {
  owners: SequenceOwner[];
  assignToTL: number;
  assignToSM: number;
  /** Minutes until a lead that nobody attends to goes to someone else. */
  reassignAfter: number;
};

export const createRules = (): Rules => ({
  filterRules: [
    {
      ruleId: 'present',
      ruleName: 'Hanya yang hadir',
      description: 'Lewati yang sedang tidak tersedia',
      enabled: true,
      priority: 1,
    },
    {
      ruleId: 'overdue',
      ruleName: 'Tanpa tunggakan',
      description: 'Lewati yang punya banyak follow-up terlambat',
      enabled: false,
      priority: 2,
    },
    {
      ruleId: 'open-leads',
      ruleName: 'Batas enquiry aktif',
      description: 'Lewati yang punya lebih dari 50 enquiry aktif',
      enabled: true,
      priority: 3,
    },
  ],
  distributionRules: [
    {
      ruleId: 'turns',
      ruleName: 'Bergiliran',
      description: 'Semua mendapat giliran yang sama',
      allocationPercentages: null,
      tierLabels: null,
    },
    {
      ruleId: 'performance',
      ruleName: 'Menurut kinerja',
      description: 'Yang berkinerja baik mendapat lebih banyak',
      allocationPercentages: { top: 50, middle: 30, low: 20 },
      tierLabels: { top: 'Terbaik', middle: 'Menengah', low: 'Berkembang' },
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
