import { type SelectionValue } from '@/core/values/selection';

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

const isLast = ({ steps, currentStep }: TargetSteps) => currentStep === steps.length - 1;

/** The next step, or after the last one none. The one that is left is completed. */
export function increase(all: TargetSteps): TargetSteps {
  const { steps, currentStep } = all;
  if (isLast(all)) return { steps, currentStep: -1 };
  return {
    steps: steps.map((step, at) => ({
      ...step,
      isActive: at === currentStep + 1,
      isCompleted: step.isCompleted || at === currentStep,
    })),
    currentStep: currentStep + 1,
  };
}

/** The step before, which is to be completed anew. */
export function decrease({ steps, currentStep }: TargetSteps): TargetSteps {
  if (currentStep <= 0) return { steps, currentStep };
  return {
    steps: steps.map((step, at) => ({
      ...step,
      isActive: at === currentStep - 1,
      isCompleted: step.isCompleted && at !== currentStep - 1,
    })),
    currentStep: currentStep - 1,
  };
}
