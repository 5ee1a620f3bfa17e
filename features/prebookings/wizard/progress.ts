import { createScreenStore, mergeState } from '@/core/screen/screenStore';
import { type PrebookingSource } from '@/features/prebookings/source';
import { getFilteredSteps, type PrebookingStep, type StepId } from './steps';

/** Where the user stands. */
type PrebookingProgress = {
  steps: PrebookingStep[];
  /** The shown step's place in the list */
  currentStep: number;
  source: PrebookingSource | null;
  /** The shown step can't be left forwards before an answer is there, such as the vehicle's price. */
  isHeldUp: boolean;
  /** The user has gone elsewhere. */
  isLeft: boolean;
};

export const createProgress = (steps: StepId[]) =>
  createScreenStore(mergeState<PrebookingProgress>, {
    steps: getFilteredSteps(steps),
    currentStep: 0,
    source: null,
    isHeldUp: false,
    isLeft: false,
  });
