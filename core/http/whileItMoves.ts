import { waitingLimit } from './client';

/** A transfer that may take its time, but not stand still: after half a minute without progress it is given up. */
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
