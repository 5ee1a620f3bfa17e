type Steps<Step> = {
  steps: Step[];
  /** The shown step's place in the list */
  currentStep: number;
};

/** The steps of a wizard once another one is shown. `left` and `reached` are what that changes on the two. */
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
