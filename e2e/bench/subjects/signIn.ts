import { type Page } from '@playwright/test';
import { type Visit } from '@/e2e/bench/visit';

/**
 * Waits for the first count on the home screen. Checks at every frame, because `waitFor` slows down to two checks a
 * second, which is too inexact here.
 */
const firstFigure = (page: Page) =>
  page.waitForFunction(() =>
    Array.from(document.querySelectorAll('[data-testid="dashboard-tiles"] [dir]')).some(({ textContent }) =>
      /^[1-9][\d.,k+]*$/.test(textContent),
    ),
  );

export default async function signIn(visit: Visit) {
  const form = await visit.filledForm();
  const figure = await form.timed(async () => {
    await form.page.getByTestId('login-button').click();
    await firstFigure(form.page);
  });
  visit.note('Sign-in tap to the first count', { value: figure, unit: 'ms', aim: '1500 ms' });

  await form.quiet();
  const restart = await form.timed(async () => {
    await form.page.goto(visit.origins.app, { waitUntil: 'commit' });
    await firstFigure(form.page);
  });
  visit.note('Restart with stored data to the first count', { value: restart, unit: 'ms', aim: '2000 ms' });

  const another = await visit.filledForm();
  const all = await another.timed(async () => {
    await another.page.getByTestId('login-button').click();
    await firstFigure(another.page);
    return another.quiet();
  });
  visit.note('Sign-in tap to the last response', { value: all, unit: 'ms' });
}
