import { day } from '@/backend/records/days';
import { expect, signIn, test } from './app';

const tiles = {
  sales: ['dashboard-open-enquiry-followup-due'],
  manager: [
    'dashboard-request-to-lost',
    'dashboard-request-to-reopen',
    'dashboard-unprocess-lead',
    'dashboard-open-enquiries',
    'dashboard-enquiry-followup-due-vs-done',
  ],
};

for (const [userName, testIds] of Object.entries(tiles)) {
  test(`each count on the dashboard of the user "${userName}" opens a list with exactly that many enquiries`, async ({
    page,
  }) => {
    await signIn(page, userName);
    for (const testId of testIds) {
      const tile = page.getByTestId(testId);
      await expect(tile).toContainText(/[1-9]/);
      const count = /[1-9]\d*/.exec(await tile.innerText())?.[0];
      await tile.click();
      await expect(page.getByTestId('list-count')).toHaveText(new RegExp(`^${count} `));
      await page.getByTestId('tab-dashboard').click();
    }
  });
}

test('the week strip on the dashboard shows the same week after the window is resized', async ({ page }) => {
  await signIn(page, 'manager');
  const today = page.getByTestId(`dashboard-day-${day(0)}`);
  await expect(today).toBeInViewport();
  // Each new width makes the week strip render a new list. The old list can still report a scroll shortly afterwards,
  // which must not change the week.
  await page.getByTestId('dashboard-weeks').evaluate(async (weeks: HTMLElement) => {
    const { offsetWidth } = weeks;
    const narrowTo = (width: number) => Object.assign(weeks.style, { flex: 'none', width: `${width}px` });
    const wait = (ms: number) => new Promise(done => setTimeout(done, ms));
    narrowTo(offsetWidth);
    weeks.firstElementChild?.scrollBy(offsetWidth, 0);
    weeks.firstElementChild?.scrollBy(-offsetWidth, 0);
    for (const less of [7, 14]) {
      await wait(65);
      narrowTo(offsetWidth - less);
    }
    await wait(500);
  });
  await expect(today).toBeInViewport();
});
