import { listenToToasts, toast } from './toast';

type Said = { id: string; isFailure: boolean }[];

/** Of whatever was tried last */
let last: { said: Said; isOver: boolean } | undefined;

const takeBack = (messages: Said) => messages.forEach(({ id }) => toast.dismiss(id));

/**
 * Runs a button's work. All that is said meanwhile, also by services, goes with the next attempt: an old failure beside
 * a new success reads like a loss. An offer to undo something stays.
 */
export function createAttempts() {
  let said: Said = [];
  return async <Result>(work: () => Promise<Result>): Promise<Result> => {
    takeBack(said);
    said = [];
    const attempt = { said, isOver: false };
    last = attempt;
    const stopListening = listenToToasts((kind, id, { action, isBackground } = {}) => {
      if (!action && !isBackground)
        attempt.said.push({ id, isFailure: kind === 'error' || kind === 'warning' });
    });
    try {
      return await work();
    } finally {
      stopListening();
      attempt.isOver = true;
    }
  };
}

/** For a form that refuses before anything is sent: its own message stands alone, without the failure before. */
export function takeBackLastFailure() {
  if (last?.isOver) takeBack(last.said.filter(({ isFailure }) => isFailure));
}
