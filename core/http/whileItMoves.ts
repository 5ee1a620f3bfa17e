import { waitingLimit } from './client';

/** Runs a transfer, such as an upload, that may take long. It is aborted after half a minute without progress. */
export async function whileItMoves<Answer>(
  transfer: (givenUp: AbortSignal, moves: () => void) => Promise<Answer>,
): Promise<Answer> {
  const standstill = new AbortController();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const moves = () => {
    clearTimeout(timer);
    timer = setTimeout(() => standstill.abort(), waitingLimit.timeout);
  };
  moves();
  try {
    return await transfer(standstill.signal, moves);
  } finally {
    clearTimeout(timer);
  }
}
