import { trackAnswers } from '@/core/screen/lateAnswers';
import { createScreenStore, usePart } from '@/core/screen/screenStore';
import { toast } from '@/core/screen/toast';
import { store } from '@/core/store/store';
import { type ServiceResult } from '@/services/serviceResult';

/** The state of the latest request for a figure (a number on a screen): sent, answered or failed. */
type Standing = 'asked' | 'answered' | 'failed';

type Standings<Name extends string> = Partial<Record<Name, Standing>>;

/**
 * Tracks which of a screen's figures are up to date. A figure is a number such as a count of enquiries, and each figure
 * has its own request. The screen itself stores the numbers, and keeps the old ones until new ones arrive.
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

  /**
   * After a change of outlet or user, marks all figures as not loaded, because the shown numbers belong to the former
   * outlet or user.
   */
  function followOutlet() {
    const { currentOutlet } = store.getState().auth;
    if (currentOutlet !== outlet) standings.change({});
    outlet = currentOutlet;
  }

  return {
    standings,

    /**
     * Greys out these figures until they are loaded again. Call it when their request changes, for example because of a
     * new filter.
     */
    invalidate(...names: Name[]) {
      names.forEach(track); // ignore the responses to running requests, which are outdated now
      mark(names, 'asked');
    },

    /**
     * Waits for the response to a figure's request and passes its data, which may be undefined, to `write`. Ignores the
     * response if it is outdated, for example because of a newer request. A failure is shown on the page instead of in
     * a toast.
     */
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

/** Tells whether the latest data for all these figures is loaded. Re-renders when that changes. */
export const useAreAnswered = <Name extends string>(figures: Figures<Name>, names: Name[]): boolean =>
  usePart(figures.standings, all => names.every(name => all[name] === 'answered'));
