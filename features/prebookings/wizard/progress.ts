import { createScreenStore, takeOver } from '@/core/screen/screenStore';
import { type PrebookingSource } from '@/features/prebookings/source';
import { getFilteredSteps, type PrebookingStep, type StepId } from './steps';

/** Where the user stands. */
export type PrebookingProgress = {
  steps: PrebookingStep[];
  /** The shown step's place in the list */
  currentStep: number;
  source: PrebookingSource | null;
  /** The user has gone elsewhere. */
  isLeft: boolean;
};

export const createProgress = (steps: StepId[]) =>
  createScreenStore(takeOver<PrebookingProgress>, {
    steps: getFilteredSteps(steps),
    currentStep: 0,
    source: null,
    isLeft: false,
  });
