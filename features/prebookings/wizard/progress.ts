import { createScreenStore, takeOver } from '@/core/screen/screenStore';
import { getFilteredSteps, type PrebookingStep, type StepId } from './steps';
import { type PrebookingSource } from '@/features/prebookings/source';

/** Where the user stands, and how far the form is loaded. */
export type PrebookingProgress = {
  steps: PrebookingStep[];
  /** The shown step's place in the list */
  currentStep: number;
  /** Undefined while it is on its way; null when it couldn't be had, and there is no form. */
  source?: PrebookingSource | null;
  /** Steps that take no typing yet: what is known of them would overwrite it. */
  awaitingPrefill: StepId[];
};

export const createProgress = (steps: StepId[]) =>
  createScreenStore(takeOver<PrebookingProgress>, {
    steps: getFilteredSteps(steps),
    currentStep: 0,
    awaitingPrefill: steps,
  });
