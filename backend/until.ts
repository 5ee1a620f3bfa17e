// Taken at the start, so that a test's fake timers don't stop them.
const { setTimeout, clearTimeout } = globalThis;

/**
 * For tests: waits for what the app does on its own. A wait in vain ends well before the test's own time is up, with an
 * error that tells the condition.
 */
export async function until(isSo: () => boolean) {
  const inVain = new Error(`Waited in vain until ${isSo}`);
  Error.captureStackTrace(inVain, until); // shows the test's line, not one of these
  let isLate = false;
  const deadline = setTimeout(() => (isLate = true), 10_000);
  while (!isSo() && !isLate) await new Promise(resolve => setTimeout(resolve, 5));
  clearTimeout(deadline);
  if (!isSo()) throw inVain;
}
