import { type Page } from '@playwright/test';
import { samplePassword } from '@/backend/records/people';
import { type Visit } from '@/e2e/bench/visit';

const firstFigure = (page: Page) =>
  page
    .getByTestId('dashboard-tiles')
    .getByText(/^[1-9][\d.,k+]*$/)
    .first()
    .waitFor();

async function filledForm(visit: Visit) {
  const form = await visit.open();
  await form.page.goto(visit.origins.app);
  await form.page.getByTestId('username-input').fill('manager');
  await form.page.getByTestId('password-input').fill(samplePassword);
  await form.quiet();
  return form;
}

export default async function signIn(visit: Visit) {
  const form = await filledForm(visit);
  const figure = await form.timed(async () => {
    await form.page.getByTestId('login-button').click();
    await firstFigure(form.page);
  });
  visit.note('Sign-in tap to the first figure', { value: figure, unit: 'ms', aim: '1000 ms' });

  await form.quiet();
  const restart = await form.timed(async () => {
    await form.page.goto(visit.origins.app, { waitUntil: 'commit' });
    await firstFigure(form.page);
  });
  visit.note('Restart with stored data to the first figure', { value: restart, unit: 'ms' });

  const another = await filledForm(visit);
  const all = await another.timed(async () => {
    await another.page.getByTestId('login-button').click();
    await firstFigure(another.page);
    return another.quiet();
  });
  visit.note('Sign-in tap to the last answer', { value: all, unit: 'ms' });
}
