type Steps<Step> = {
  steps: Step[];
  /** Index of the shown step */
  currentStep: number;
};

/**
 * Moves a wizard to another step. `left` contains further changes to the step that the user leaves, and `reached`
 * further changes to the new step.
 */
export const goToStep = <Step extends { isActive: boolean }>(
  { steps, currentStep }: Steps<Step>,
  target: number,
  left: Partial<NoInfer<Step>>,
  reached: Partial<NoInfer<Step>>,
): Steps<Step> => ({
  currentStep: target,
  steps: steps.map((step, place) => ({
    ...step,
    ...(place === currentStep && left),
    ...(place === target && reached),
    isActive: place === target,
  })),
});
