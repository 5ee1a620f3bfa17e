import { singleFlight, submission } from '@/widgets/form/submission';
import { type createOpening, type StepForms } from './opening';
import { type PrebookingSections } from './sections';
import { type PrebookingStep } from './steps';

type Marks = Partial<Pick<PrebookingStep, 'isCompleted'>>;

type Ways = Pick<ReturnType<typeof createOpening>, 'filling'> & { submit: () => Promise<void> };

const NOTICED_AFTER_MS = 300;

/** The way through the steps. */
export function createStepper({ progress }: PrebookingSections, forms: StepForms, ways: Ways) {
  function moveBy(distance: number, left: Marks, reached: Marks) {
    const { steps, currentStep } = progress.read();
    const target = currentStep + distance;
    progress.change({
      currentStep: target,
      steps: steps.map((step, place) => ({
        ...step,
        ...(place === currentStep && left),
        ...(place === target && reached),
        isActive: place === target,
      })),
    });
  }

  /** Whether the shown step may be left forwards. What was missing and comes only now is for the user to see first. */
  async function isDone(): Promise<boolean> {
    const { steps, currentStep } = progress.read();
    const id = steps[currentStep]?.stepId;
    if (!id) return false;
    const { failure } = ways.filling[id].getState();
    if (!(await ways.filling[id].settle()) || failure) return false;
    const { lists, settle, validate } = forms[id];
    void lists?.settle();
    const isSettled = !settle || (await settle());
    const isStillShown = progress.read().currentStep === currentStep;
    return isSettled && isStillShown && validate();
  }

  /** While it waits, the user can go back. */
  const goOn = singleFlight(async () => {
    const notice = setTimeout(() => progress.change({ isHeldUp: true }), NOTICED_AFTER_MS);
    const mayGoOn = await isDone().finally(() => {
      clearTimeout(notice);
      progress.change({ isHeldUp: false });
    });
    if (mayGoOn) moveBy(1, { isCompleted: true }, {});
  });

  const submit = submission(async () => {
    if (await isDone()) await ways.submit();
  });

  return {
    onStepperChange(action: 'INCREASE' | 'DECREASE') {
      const { steps, currentStep } = progress.read();
      if (action === 'INCREASE') void (currentStep === steps.length - 1 ? submit() : goOn());
      else if (currentStep > 0) moveBy(-1, {}, { isCompleted: false });
    },
  };
}
