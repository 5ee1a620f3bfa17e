import { trackAnswers } from '@/core/screen/lateAnswers';
import { createScreenStore, usePart } from '@/core/screen/screenStore';
import { toast } from '@/core/screen/toast';
import { store } from '@/core/store/store';
import { type ServiceResult } from '@/services/serviceResult';

/** Whether a figure answers what was asked last. */
type Standing = 'asked' | 'answered' | 'failed';

type Standings<Name extends string> = Partial<Record<Name, Standing>>;

/**
 * Tells of figures that are asked for one by one whether they answer what was asked. Their values are the screen's,
 * which keeps them until there are others.
 */
export function createFigures<Name extends string>() {
  const standings = createScreenStore<Standings<Name>, Standings<Name>>((_, next) => next, {});
  const track = trackAnswers();
  let outlet = store.getState().auth.currentOutlet;

  function mark(names: Name[], standing: Standing) {
    const all = standings.read();
    if (names.every(name => all[name] === standing)) return;
    standings.change({ ...all, ...Object.fromEntries(names.map(name => [name, standing])) });
  }

  /** What another outlet or person was shown says nothing about these. */
  function followOutlet() {
    const { currentOutlet } = store.getState().auth;
    if (currentOutlet !== outlet) standings.change({});
    outlet = currentOutlet;
  }

  return {
    standings,

    /** From now on something else is asked: the figures are muted until they are loaded for it. */
    invalidate(...names: Name[]) {
      names.forEach(track); // what is still on its way answers the question before
      mark(names, 'asked');
    },

    /** Writes the answer, which may be empty, unless it comes too late. The page tells of a failure. */
    async load<Data>(
      name: Name,
      request: Promise<ServiceResult<Data, string | undefined>>,
      write?: (answer: Data | undefined) => void,
      onFailure?: () => void,
    ) {
      followOutlet();
      const isWanted = track(name);
      const result = await request;
      const isCancelled = !result.error && !result.response && result.data === undefined;
      if (isCancelled || !isWanted()) return;
      if (result.error) {
        toast.leaveToPage(result.message);
        onFailure?.();
      } else write?.(result.data);
      mark([name], result.error ? 'failed' : 'answered');
    },
  };
}

export type Figures<Name extends string> = ReturnType<typeof createFigures<Name>>;

/** Whether something that is drawn from these figures answers what was asked. */
export const useAreAnswered = <Name extends string>(figures: Figures<Name>, names: Name[]): boolean =>
  usePart(figures.standings, all => names.every(name => all[name] === 'answered'));
