import { listenToToasts, toast } from './toast';

type Said = { id: string; isFailure: boolean }[];

/** The latest attempt: its toasts, and whether it has finished. */
let last: { said: Said; isOver: boolean } | undefined;

const takeBack = (messages: Said) => messages.forEach(({ id }) => toast.dismiss(id));

/**
 * Creates a function that runs the work of a button, such as submitting a form. It first dismisses the toasts of the
 * previous run, including those of services, because an old error beside a new success would look like a failure. A
 * toast with an action, such as "Undo", stays.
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

/**
 * Dismisses the error toasts of the latest attempt to submit something. Call this when a form finds a validation error
 * and sends nothing, so that only the validation error is shown.
 */
export function takeBackLastFailure() {
  if (last?.isOver) takeBack(last.said.filter(({ isFailure }) => isFailure));
}
