/**
 * Loads what hangs on a choice, such as a vehicle's price: a new load makes those before it count no more. `load` answers
 * whether it has worked, and takes over what it got only while it is the latest.
 */
export function latestLoad(load: (isLatest: () => boolean) => Promise<boolean>) {
  let turn = 0;
  /** Nothing while there is nothing to wait for, or the latest load has failed. */
  let answer: Promise<boolean> | undefined;

  function start(): Promise<boolean> {
    const own = ++turn;
    const isLatest = () => own === turn;
    const loaded = load(isLatest).then(hasWorked => {
      if (!hasWorked && isLatest()) answer = undefined;
      return hasWorked;
    });
    answer = loaded;
    return loaded;
  }

  /** Waits for the latest load, and tries again if that has failed. Nothing that was never asked for is asked for here. */
  async function settle(): Promise<boolean> {
    if (turn === 0) return true;
    const awaited = answer ?? start();
    const own = turn;
    const hasWorked = await awaited;
    return own === turn ? hasWorked : settle();
  }

  return { start, settle };
}
