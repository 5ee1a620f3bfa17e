import { createScreenStore, mergeState } from '@/core/screen/screenStore';
import { type PrebookingSource } from '@/features/prebookings/source';
import { getFilteredSteps, type PrebookingStep, type StepId } from './steps';

/** The user's position in the wizard, and the data with which it was opened. */
type PrebookingProgress = {
  steps: PrebookingStep[];
  /** The position of the current step in `steps` */
  currentStep: number;
  source: PrebookingSource | null;
  /** True while the next step has to wait for a response, for example with the vehicle's price */
  isHeldUp: boolean;
  /** True once the user has left the wizard */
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
