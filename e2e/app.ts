import { test as base, type Page } from '@playwright/test';
import { createBackend } from '@/backend/app';
import { listen } from '@/backend/listen';
import { samplePassword } from '@/backend/records/people';

type Running = Awaited<ReturnType<typeof listen>>;

/** The built app with a back end of its own for each worker, whose records start afresh for each test. */
export const test = base.extend<
  { freshRecords: void; faults: string[] },
  { webRoot: string; leads: number; backend: Running }
>({
  webRoot: ['dist', { scope: 'worker', option: true }],
  /** How many enquiries there are at least. */
  leads: [0, { scope: 'worker', option: true }],
  backend: [
    async ({ webRoot, leads }, provide) => {
      const { app } = createBackend({ webRoot, leads, report: () => undefined });
      const server = await listen(app, { port: 0 });
      await provide(server);
      await server.close();
    },
    { scope: 'worker' },
  ],
  baseURL: ({ backend }, provide) => provide(backend.origin),
  freshRecords: [
    async ({ request }, provide) => {
      await request.post('/control/reset');
      await provide();
    },
    { auto: true },
  ],
  /** Faults that the page raised itself, and icons that it lacks; every test fails on them. */
  faults: [
    async ({ page, webRoot }, provide) => {
      const faults: string[] = [];
      page.on('pageerror', error => faults.push(error.message));
      // Icon fonts are cut down to the names that the code spells out.
      const needsWholeSets = (url: string) => webRoot === 'dist' && url.includes('wholeIconSets');
      page.on('request', request => {
        if (needsWholeSets(request.url())) faults.push('An icon’s name stands nowhere in the code.');
      });
      await provide(faults);
      expect(faults).toEqual([]);
    },
    { auto: true },
  ],
});

export const { expect } = test;

export async function sendSignInForm(page: Page, userName: string, password = samplePassword) {
  await page.getByTestId('username-input').fill(userName);
  await page.getByTestId('password-input').fill(password);
  await page.getByTestId('login-button').click();
}

export async function signIn(page: Page, userName: string) {
  await page.goto('/');
  await sendSignInForm(page, userName);
  await page.waitForURL('**/dashboard');
}
