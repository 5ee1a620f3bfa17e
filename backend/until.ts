// Keep the real timers before a test replaces them with fake ones, which would stop `until`.
const { setTimeout, clearTimeout } = globalThis;

/**
 * For tests: waits until a condition is true. Throws after ten seconds, before the test itself times out, so that the
 * error names the condition.
 */
export async function until(isSo: () => boolean) {
  const inVain = new Error(`Waited in vain until ${isSo}`);
  Error.captureStackTrace(inVain, until); // Makes the stack trace begin in the test
  let isLate = false;
  const deadline = setTimeout(() => (isLate = true), 10_000);
  while (!isSo() && !isLate) await new Promise(resolve => setTimeout(resolve, 5));
  clearTimeout(deadline);
  if (!isSo()) throw inVain;
}
