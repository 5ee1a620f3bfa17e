import { fieldReducer } from '@/core/screen/fieldReducer';
import { emiLimits } from './emiLimits';

export const EMI_STEPS = ['vehicleCost', 'downPayment', 'duration', 'interestRate', 'overview'] as const;
export type EmiStep = (typeof EMI_STEPS)[number];

/** Number of steps with an input: all except the overview */
export const INPUT_STEP_COUNT = 4;

/** The inputs of a loan, as the user typed them */
export type LoanInputs = {
  vehicleCost: string;
  downPayment: string;
  durationMonths: string;
  interestRate: string;
};

/** `stepIndex` is an index into `EMI_STEPS`. */
export type EmiInputs = LoanInputs & { stepIndex: number };

export const initialEmiInputs = (): EmiInputs => ({
  vehicleCost: '',
  downPayment: '',
  durationMonths: String(emiLimits().minMonths),
  interestRate: String(emiLimits().minRate),
  stepIndex: 0,
});

export const emiReducer = fieldReducer<EmiInputs>()({
  SET_STEP: (next, index: number) => {
    next.stepIndex = index;
  },
  UPDATE_INPUT: (next, { key, value }: { key: keyof LoanInputs; value: string }) => {
    next[key] = value;
  },
  RESET: next => {
    Object.assign(next, initialEmiInputs());
  },
});
