import { createScreenStore, takeOver } from '@/core/screen/screenStore';
import { type PrebookingSource } from '@/features/prebookings/source';
import { getFilteredSteps, type PrebookingStep, type StepId } from './steps';

/** Where the user stands, and how far the form is filled. */
export type PrebookingProgress = {
  steps: PrebookingStep[];
  /** The shown step's place in the list */
  currentStep: number;
  source: PrebookingSource | null;
  /** Steps that take no typing yet: what is known of them would overwrite it. */
  awaitingPrefill: StepId[];
  /** Those of them that lack something. It is asked for again when the user wants to go on. */
  stalled: StepId[];
  /** The user has gone elsewhere. */
  isLeft: boolean;
};

export const createProgress = (steps: StepId[]) =>
  createScreenStore(takeOver<PrebookingProgress>, {
    steps: getFilteredSteps(steps),
    currentStep: 0,
    source: null,
    awaitingPrefill: steps,
    stalled: [],
    isLeft: false,
  });

/** Nothing may go out before all is known: blanks would replace it. */
export const isBeingFilled = ({ awaitingPrefill, stalled }: PrebookingProgress) =>
  awaitingPrefill.some(step => !stalled.includes(step));
