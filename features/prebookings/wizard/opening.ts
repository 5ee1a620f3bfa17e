import { type PrebookingSource } from '@/features/prebookings/source';
import { type PrebookingSections } from './sections';
import { type StepForm } from './stepForm';
import { Step, type StepId } from './steps';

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

  /** Lists that are there aren't asked for again. */
  const loadLists = () => void Promise.all(steps.map(step => forms[step].loadLists()));

  async function fill(step: StepId) {
    const { source } = progress.read();
    if (!source) return;
    progress.change({ stalled: progress.read().stalled.filter(each => each !== step) });
    const isFilled = await forms[step].prefill(source);
    const { awaitingPrefill, stalled } = progress.read();
    if (!isFilled) return progress.change({ stalled: [...stalled, step] });
    onFilled(step);
    progress.change({ awaitingPrefill: awaitingPrefill.filter(each => each !== step) });
  }

  return {
    loadLists,
    fill,

    async open(source: PrebookingSource) {
      progress.change({ source });
      await Promise.all([...others, ...steps].map(fill));
    },

    /** Whether the steps have got the answers that decide about them. */
    async areSettled(): Promise<boolean> {
      const results = await Promise.all(steps.map(step => forms[step].settle?.() ?? true));
      return results.every(Boolean);
    },

    /** Whether all steps are filled. Those that lacked something ask for it once more. */
    async isOpen(): Promise<boolean> {
      loadLists();
      await Promise.all(progress.read().stalled.map(fill));
      return progress.read().awaitingPrefill.length === 0;
    },
  };
}
