import { type SelectionValue } from '@/core/values/selection';
import { goToStep } from '@/widgets/layout/goToStep';

/** A model whose targets are entered in its turn. */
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
  /** Its place in the list; -1 once the last one is completed. */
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

/** The next step, or after the last one none. The one that is left is completed. */
export function increase(all: TargetSteps): TargetSteps {
  const { steps, currentStep } = all;
  if (currentStep === steps.length - 1) return { steps, currentStep: -1 };
  return goToStep(all, currentStep + 1, { isCompleted: true }, {});
}

/** The step before, which is to be completed anew. */
export const decrease = (all: TargetSteps): TargetSteps =>
  all.currentStep > 0 ? goToStep(all, all.currentStep - 1, {}, { isCompleted: false }) : all;
