type Steps<Step> = {
  steps: Step[];
  /** Index of the shown step */
  currentStep: number;
};

/**
 * Shows another step of a wizard. `left` and `reached` contain changes to the state of two steps, for example to
 * `isCompleted`: `left` for the step that the user leaves, `reached` for the new one.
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
