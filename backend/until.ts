// Keep the real timers, so that `until` also works in tests with fake ones.
const { setTimeout, clearTimeout } = globalThis;

/**
 * For tests: waits until a condition holds. Gives up before the test itself times out, with an error that quotes the
 * condition.
 */
export async function until(isSo: () => boolean) {
  const inVain = new Error(`Waited in vain until ${isSo}`);
  Error.captureStackTrace(inVain, until); // Makes the stack trace point at the test
  let isLate = false;
  const deadline = setTimeout(() => (isLate = true), 10_000);
  while (!isSo() && !isLate) await new Promise(resolve => setTimeout(resolve, 5));
  clearTimeout(deadline);
  if (!isSo()) throw inVain;
}
