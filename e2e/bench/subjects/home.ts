import { type Page } from '@playwright/test';
import { megabytes } from '@/e2e/bench/figures';
import { slow4G, type Visit } from '@/e2e/bench/visit';

const textFonts = '/assets/fonts/';

type Changes = { changedAt?: number };

/**
 * Makes the page note when its home screen last changed. A loaded icon font counts as a change, because the icons
 * appear with it.
 */
const watchChanges = (page: Page) =>
  page.evaluate(() => {
    const memory = globalThis as Changes;
    new MutationObserver(changes => {
      // Ignore changes outside the home screen, such as toasts above it.
      if (!changes.some(({ target }) => target.parentElement?.closest('[data-testid="dashboard"]'))) return;
      memory.changedAt = performance.now();
    }).observe(document.body, { subtree: true, childList: true, attributes: true });
    document.fonts.addEventListener('loadingdone', () => {
      memory.changedAt = performance.now();
    });
    return performance.now();
  });

const isAtRest = () => performance.now() - ((globalThis as Changes).changedAt ?? Infinity) > 1000;

/** Returns the time of the home screen's last change, and the files that had been loaded by then. */
const wholePage = (page: Page) =>
  page.evaluate(() => {
    const { changedAt = 0 } = globalThis as Changes;
    const loaded = performance
      .getEntriesByType('resource')
      .flatMap(entry => (entry instanceof PerformanceResourceTiming ? entry : []))
      // Files from the browser's cache have a transfer size of 0: leave them out.
      .filter(({ responseEnd, transferSize }) => responseEnd <= changedAt && transferSize > 0)
      .map(({ name, encodedBodySize }) => ({ name, encodedBodySize }));
    return { changedAt, loaded };
  });

const sizeOf = (loaded: { encodedBodySize: number }[]) =>
  megabytes(loaded.reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0));

export default async function home(visit: Visit) {
  const form = await visit.filledForm('manager', slow4G);
  const { page } = form;
  const tappedAt = await watchChanges(page);
  await form.timed(async () => {
    await page.getByTestId('login-button').click();
    await page.waitForURL('**/dashboard');
    await form.quiet();
    await page.waitForFunction(isAtRest);
  });
  const { changedAt, loaded } = await wholePage(page);
  const iconFonts = loaded.filter(
    ({ name }) => /\.(ttf|otf|woff2?)$/.test(name) && !name.includes(textFonts),
  );
  visit.note("Sign-in tap to the home screen's last change, slow 4G", {
    value: changedAt - tappedAt,
    unit: 'ms',
  });
  visit.note('Everything loaded until then, compressed', { value: sizeOf(loaded), unit: 'MB' });
  visit.note('Icon fonts loaded until then, compressed', {
    value: sizeOf(iconFonts),
    unit: 'MB',
    aim: 'below 0.06 MB',
  });
}
