import { passes } from '@/widgets/form/passes';
import { singleFlight, submission } from '@/widgets/form/submission';
import { goToStep } from '@/widgets/layout/goToStep';
import { type createOpening, type StepForms } from './opening';
import { type PrebookingSections } from './prebookingSections';

type Ways = Pick<ReturnType<typeof createOpening>, 'filling'> & { submit: () => Promise<void> };

const NOTICED_AFTER_MS = 300;

/** Creates the actions that move between the steps of the wizard. */
export function createPrebookingStepper({ progress }: PrebookingSections, forms: StepForms, ways: Ways) {
  /** Checks the planned days of earlier steps, too, because the form may have been open since yesterday. */
  function areDaysAhead(): boolean {
    const { steps, currentStep } = progress.read();
    const shownSoFar = steps.slice(0, currentStep + 1);
    return passes(shownSoFar.flatMap(({ stepId }) => forms[stepId].faultsOfPastDays?.() ?? []));
  }

  /**
   * Tells whether the current step is complete. Returns false if data that had failed to load, or parts of the price,
   * arrive only during this check, so that the user can look at them first.
   */
  async function isDone(): Promise<boolean> {
    const { steps, currentStep } = progress.read();
    const id = steps[currentStep]?.stepId;
    if (!id) return false;
    const { data, failure } = ways.filling[id].getState();
    const { lists, settle, shownPrice, validate } = forms[id];
    const seenPrice = data === undefined ? undefined : shownPrice?.();
    if (!(await ways.filling[id].requireData()) || failure) return false;
    void lists?.requireData();
    const isSettled = !settle || (await settle());
    const isStillShown = progress.read().currentStep === currentStep;
    const isPriceSeen = () => passes([[shownPrice?.() !== seenPrice, 'common.errors.priceChanged']]);
    return isSettled && isStillShown && isPriceSeen() && areDaysAhead() && validate();
  }

  /** Goes on to the next step. While this function waits for data, the user can still go back. */
  const goOn = singleFlight(async () => {
    const notice = setTimeout(() => progress.change({ isHeldUp: true }), NOTICED_AFTER_MS);
    const mayGoOn = await isDone().finally(() => {
      clearTimeout(notice);
      progress.change({ isHeldUp: false });
    });
    if (!mayGoOn) return;
    const now = progress.read();
    progress.change(goToStep(now, now.currentStep + 1, { isCompleted: true }, {}));
  });

  const submit = submission(async () => {
    if (await isDone()) await ways.submit();
  });

  return {
    onStepperChange(action: 'INCREASE' | 'DECREASE') {
      const now = progress.read();
      if (action === 'INCREASE') void (now.currentStep === now.steps.length - 1 ? submit() : goOn());
      else if (now.currentStep > 0) {
        progress.change(goToStep(now, now.currentStep - 1, {}, { isCompleted: false }));
      }
    },
  };
}
