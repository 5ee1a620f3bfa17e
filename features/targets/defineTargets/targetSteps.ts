import { type SelectionValue } from '@/core/values/selection';
import { goToStep } from '@/widgets/layout/goToStep';

/** The step in which the targets of one model are entered. */
export type TargetStep = {
  stepId: number;
  isActive: boolean;
  isCompleted: boolean;
  header: string;
  modelCode: string;
  modelValue: string;
};

export type TargetSteps = {
  steps: TargetStep[];
  /** The index of the current step, or -1 once the last one is completed */
  currentStep: number;
};

export const generateSteps = (models: SelectionValue | null): TargetSteps => ({
  steps: (models?.selectedList ?? []).map(({ _id, value }, at) => ({
    stepId: at + 1,
    isActive: at === 0,
    isCompleted: false,
    header: value,
    modelCode: _id,
    modelValue: value,
  })),
  currentStep: 0,
});

/** Completes the current step and goes to the next one, or to none after the last. */
export function increase(all: TargetSteps): TargetSteps {
  const { steps, currentStep } = all;
  if (currentStep === steps.length - 1) return { steps, currentStep: -1 };
  return goToStep(all, currentStep + 1, { isCompleted: true }, {});
}

/** Goes back to the previous step, which then has to be completed again. */
export const decrease = (all: TargetSteps): TargetSteps =>
  all.currentStep > 0 ? goToStep(all, all.currentStep - 1, {}, { isCompleted: false }) : all;
