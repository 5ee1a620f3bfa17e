import { submission } from '@/widgets/form/submission';
import { type createOpening, type StepForms } from './opening';
import { type PrebookingSections } from './sections';
import { type PrebookingStep } from './steps';

type Marks = Partial<Pick<PrebookingStep, 'isCompleted'>>;

type Ways = Pick<ReturnType<typeof createOpening>, 'filling'> & { submit: () => Promise<void> };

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
    return (!settle || (await settle())) && validate();
  }

  const goOn = submission(async () => {
    if (!(await isDone())) return;
    const { steps, currentStep } = progress.read();
    if (currentStep === steps.length - 1) await ways.submit();
    else moveBy(1, { isCompleted: true }, {});
  });

  return {
    onStepperChange(action: 'INCREASE' | 'DECREASE') {
      if (action === 'INCREASE') void goOn();
      else if (progress.read().currentStep > 0) moveBy(-1, {}, { isCompleted: false });
    },
  };
}
