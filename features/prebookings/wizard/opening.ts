import { type PrebookingSource, readSource } from '@/features/prebookings/source';
import { createFormLists } from '@/widgets/form/formLists';
import { createReading } from '@/widgets/reading/reading';
import { type PrebookingSections } from './prebookingSections';
import { type StepForm } from './stepForm';
import { perStep, Step, type StepId } from './steps';

/** Price and code hang on them, whether the market shows them or not. */
const alwaysFilled: StepId[] = [Step.CUSTOMER, Step.VEHICLE];

export type StepForms = Record<StepId, StepForm>;

/** Loads what the steps offer, and takes over what is known. `onFilled` is told of each step that then takes typing. */
export function createOpening(
  { entry, progress }: PrebookingSections,
  forms: StepForms,
  onFilled: (step: StepId) => void,
) {
  const { steps } = entry;
  const others = alwaysFilled.filter(step => !steps.includes(step));

  /** Whether each step is filled. Once it is, nothing known overwrites what was typed. */
  const filling = perStep(step =>
    createFormLists([
      async () => {
        const { source } = progress.read();
        if (!source || !(await forms[step].prefill(source))) return false;
        onFilled(step);
        return true;
      },
    ]),
  );

  function open(source: PrebookingSource) {
    progress.change({ source });
    for (const step of [...others, ...steps]) void filling[step].ask();
  }

  return {
    filling,

    /** What the wizard is opened for */
    source: createReading(() => readSource(entry.source, entry.id, entry.isBooking), { take: open }),

    /** Lists that are there aren't asked for again. */
    loadLists() {
      for (const step of steps) void forms[step].lists?.ask();
    },

    /** Whether the steps have got the answers that decide about them. */
    async areSettled(): Promise<boolean> {
      const results = await Promise.all(steps.map(step => forms[step].settle?.() ?? true));
      return results.every(Boolean);
    },

    /** Whether all steps are filled. Those that lacked something ask for it once more. */
    async isOpen(): Promise<boolean> {
      const results = await Promise.all(steps.map(step => filling[step].settle()));
      return results.every(Boolean);
    },
  };
}
